import { useEffect, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { eventBus } from '@/core/eventBus';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { deepEqual } from '@/core/util/deepEqual';
import { uppercaseFirst } from '@/core/util/text';
import { overlayHost } from '@/platform/overlayHost';
import { SafeArea } from '@/platform/safeArea';
import { updates } from '@/platform/updates';
import { PageSheet } from '@/platform/views/PageSheet';
import { COLOR, SheetHeader, Snackbar, Surface, Text } from '@/ui';
import { StoreAround } from '@/ui/overlays/StoreAround';
import { getForklineDetails, getForklineEndpoints, logger } from '../forkline';
import { createRequestExperiments } from './actions';
import { Experiment } from './Experiment';
import { getFilteredExperiments, getUserId, isExperimentsLoading } from './selectors';
import { createOverlayStore, OverlayContext, useOverlayDispatch, useOverlaySelector } from './store';

/** Puts the list of experiments over the whole app, hidden until the developer menu opens it. */
export const Forkline = async (): Promise<void> => {
  const { gaid, updateStatus } = await getForklineDetails();
  const store = createOverlayStore({
    ...getForklineEndpoints(),
    userId: gaid,
    updateBundleVersion: updateStatus?.label,
  });
  const app = (
    <StoreAround>
      <Provider store={store} context={OverlayContext}>
        <ForklineApp />
      </Provider>
    </StoreAround>
  );
  overlayHost.create(app, () => logger.log('Forkline Ready!'));
};

export const ForklineApp = () => {
  const dispatch = useOverlayDispatch();
  useEffect(() => void dispatch(createRequestExperiments()), [dispatch]);
  const isLoading = useOverlaySelector(isExperimentsLoading);
  return (
    <ForklineMenu
      experiments={useOverlaySelector(getFilteredExperiments)}
      isLoading={isLoading}
      userId={useOverlaySelector(getUserId)}
    />
  );
};

type Shown = ReturnType<typeof getFilteredExperiments>;

/** Lists the experiments of the service, where testers change which of them they have. */
export const ForklineMenu = ({
  experiments,
  isLoading,
  userId = '',
}: {
  experiments: Shown;
  isLoading?: boolean;
  userId?: string;
}) => {
  const [isShown, setShown] = useState(false);
  // With what the app has now, in case that something is changed.
  const [before, setBefore] = useState<Shown>();
  if (isShown && !before && !isLoading) setBefore(experiments);

  useEffect(() => eventBus.on('FORKLINE_EXPERIMENTS', () => setShown(true)), []);

  const close = () => {
    setShown(false);
    setBefore(undefined);
    if (before && !deepEqual(before, experiments)) offerRestart();
  };

  const sections = Object.entries(experiments).map(([name, listed]) => ({ name, data: Object.values(listed) }));
  return (
    <PageSheet aria-label="Forkline Experiments" visible={isShown} onClose={close}>
      <Surface style={styles.page}>
        <SafeArea style={styles.page}>
          <SheetHeader title="Forkline Experiments" detail={`ID: ${userId}`} onClose={close} />
          <SectionList
            sections={sections}
            stickySectionHeadersEnabled
            keyExtractor={({ id }) => id}
            renderSectionHeader={({ section: { name, data } }) => (
              <Surface style={styles.heading}>
                <Text role="heading" style={TYPE.bar}>{`${uppercaseFirst(name)} Experiments: (${data.length})`}</Text>
              </Surface>
            )}
            renderItem={({ item }) => <Experiment {...item} />}
            ItemSeparatorComponent={() => <View style={styles.gap} />}
            contentContainerStyle={styles.content}
          />
        </SafeArea>
      </Surface>
    </PageSheet>
  );
};

/** The app goes on with the experiments of its start until then. */
const offerRestart = () =>
  Snackbar.show('Change Detected, Restart?', {
    backgroundColor: COLOR.red500,
    buttonColor: COLOR.white,
    duration: 5000,
    confirmText: 'Yes',
    onConfirm: () => void updates.restart(),
    cancelText: 'No',
    onCancel: Snackbar.dismiss,
  });

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.md },
  gap: { height: SPACE.md },
  content: { paddingBottom: SPACE.xl },
});
