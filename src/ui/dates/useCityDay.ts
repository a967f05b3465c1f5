import { useSyncExternalStore } from 'react';
import { cityDay } from '@/core/dates';
import { onAppState } from '@/platform/appState';

/** The city's day, as YYYY-MM-DD. In an app that was left open overnight it changes when the shopper comes back. */
export const useCityDay = (): string => useSyncExternalStore(onAppState, cityDay, cityDay);
