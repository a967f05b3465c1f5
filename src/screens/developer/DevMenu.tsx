import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { RADIUS, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { os } from '@/platform/os';
import { overlayHost } from '@/platform/overlayHost';
import { SafeArea } from '@/platform/safeArea';
import { updates } from '@/platform/updates';
import { PageSheet } from '@/platform/views/PageSheet';
import { useServerStatus } from '@/screens/shared/useServerStatus';
import { Button, COLOR, Divider, Icon, Ripple, SheetHeader, Surface, Text } from '@/ui';
import { ServerList } from './ServerList';

/** Puts the developer menu over the whole app, hidden, for as long as the app runs. */
export const initDevMenu = (): void => void overlayHost.create(<DevMenu />);

/** What people who test the app need: the experiments, a restart, and another server. The side menu opens it. */
export const DevMenu = () => {
  const [isShown, setShown] = useState(false);
  const [hasButton, setHasButton] = useState(false);
  const flip = () => setShown((shown) => !shown);
  const hide = () => setShown(false);

  useEffect(() => eventBus.on('TOGGLE_DEV_MENU', flip), []);

  return (
    <>
      {hasButton && (
        <Ripple
          aria-label="Developer menu"
          onPress={flip}
          onLongPress={os === 'ios' ? () => setHasButton(false) : undefined}
          style={styles.floating}
        >
          <Icon name="developer-board" size={22} color={COLOR.white} />
        </Ripple>
      )}
      <PageSheet aria-label="Developer Menu" visible={isShown} onClose={hide}>
        <Tools hide={hide} hasButton={hasButton} onButtonChange={setHasButton} />
      </PageSheet>
    </>
  );
};

interface ToolsProps {
  hide: () => void;
  hasButton: boolean;
  onButtonChange: (hasButton: boolean) => void;
}

const Tools = ({ hide, hasButton, onButtonChange }: ToolsProps) => {
  const [server] = useServerStatus();
  const [height, setHeight] = useState(0);
  return (
    <Surface style={styles.page}>
      <SafeArea style={styles.page}>
        <SheetHeader title="Developer Menu" detail={`Current Server: ${server}`} onClose={hide} />
        <ScrollView
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          // It always scrolls, as a long list does.
          contentContainerStyle={[styles.content, { minHeight: height + 275 }]}
        >
          <Entry
            title="View Forkline Experiments"
            onPress={() => {
              hide();
              eventBus.emit('FORKLINE_EXPERIMENTS');
            }}
          />
          <Entry
            title="Reload App"
            onPress={() => {
              hide();
              void updates.restart();
            }}
          />
          <Entry title={`${hasButton ? 'Hide' : 'Show'} Forkline Button`} onPress={() => onButtonChange(!hasButton)} />
          <Divider />
          <Text role="heading" style={styles.heading}>
            Server Selection
          </Text>
          <ServerList onServerChange={hide} />
        </ScrollView>
      </SafeArea>
    </Surface>
  );
};

const Entry = (props: { title: string; onPress: () => void }) => (
  <Button {...props} color={COLOR.ardenza.colorSuedeShoes} style={styles.entry} />
);

const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    right: SPACE.lg,
    bottom: 65 + SPACE.lg,
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR.red500,
  },
  page: { flex: 1 },
  content: { padding: SPACE.lg },
  entry: { height: SIZE.button, marginBottom: SPACE.xs },
  heading: { ...TYPE.bar, marginVertical: SPACE.sm },
});
