import React from 'react';
import { useColorScheme, useWindowDimensions } from 'react-native';
import { connect } from 'react-redux';
import { bindActionCreators } from 'redux';
import * as api from '@/api/api.constants';
import * as DromethAPI from '@/api/dromethApi';
import * as apiRoutes from '@/api/service.urls';
import * as session from '@/api/session.cookies';
import { createAction, createActionThunk, handleAction, handleActions } from '@/core/actionKit';
import { getNativeEnvInfo } from '@/core/environment/envInfo';
import { untypedEventBus } from '@/core/eventBus';
import { createExperimentReducer } from '@/core/features/experiment.reducer';
import { fetch } from '@/core/fetch';
import { createSelector } from '@/core/selectors';
import { useNavigator } from '@/navigation/toolkit';
import { deviceStorage } from '@/platform/deviceStorage';
import * as gestures from '@/platform/gestures';
import * as UserProfileService from '@/shop/account/myAccount.api';
import * as OrderService from '@/shop/cart/cart.orderBuilder';
import * as CatalogService from '@/shop/catalog/catalogData/catalogData.api';
import * as kit from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import * as forms from '@/ui/forms';
import * as GiftCardService from './extras/cart/giftCard.api';
import * as AnalyticsService from './extras/reports/AnalyticsService';
import * as productData from './extras/reports/productData';
import * as userActionTracking from './extras/reports/userActionTracking';
import { actionCreators } from './indices/actions.barrel';
import * as SearchService from './indices/SearchService';
import { selectors } from './indices/selectors.barrel';
import { processComponents } from './patcher';
import type { SnippetScope } from './scope';

let held: SnippetScope | undefined;

/** Nearly the whole app, which `import *` runs at once: this module is loaded for the first snippet, and not before. */
export const defaultScope = (): SnippetScope =>
  (held ??= {
    React,
    ReactNative: platform(),
    Orbel: {
      stateKit: {
        connect,
        bindActionCreators,
        createAction,
        createActionThunk,
        handleAction,
        handleActions,
        createSelector,
      },
      createReducer: createExperimentReducer,
      actionCreators,
      apiRoutes,
      selectors,
      DromethAPI,
      constants: { api },
      services: {
        AnalyticsService,
        CatalogService,
        GiftCardService,
        OrderService,
        SearchService,
        UserProfileService,
      },
      utils: { session, analytics: { ...userActionTracking, ...productData } },
    },
    fetch,
  });

/** The phone's components, with the app's own in the place of those with the same names. */
const platform = (): SnippetScope['ReactNative'] =>
  // Each is read when a snippet uses it: some of the phone's warn or throw on mere reading.
  Object.defineProperties(processComponents(), {
    ...Object.getOwnPropertyDescriptors({
      AsyncImage,
      AsyncStorage: deviceStorage,
      AppConfig: getNativeEnvInfo(),
      DeviceEventEmitter: {
        emit: untypedEventBus.emit,
        addListener: (...given: Parameters<typeof untypedEventBus.on>) => ({ remove: untypedEventBus.on(...given) }),
      },
      Hooks: { useWindowDimensions, useColorScheme, useNavigator },
    }),
    ...Object.getOwnPropertyDescriptors(gestures),
    ...Object.getOwnPropertyDescriptors(kit),
    ...Object.getOwnPropertyDescriptors(forms),
  });
