import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { onBackPress } from '@/platform/backButton';
import { overlayHost, useCovering } from '@/platform/overlayHost';
import { Ripple } from '../pressables/Ripple';
import { useTheme } from '../theme';
import { Text } from '../widgets/Text';

export type MenuChoice = { result: 'itemSelected'; index: number } | { result: 'dismissed' };

/** Opens a menu at a view, and tells what was chosen. */
export const showPopupMenu = (anchor: RefObject<View | null>, labels: readonly string[]): Promise<MenuChoice> =>
  new Promise((resolve) =>
    anchor.current?.measureInWindow((_x, top) => {
      const menu = overlayHost.create(
        <PopupMenu top={top} labels={labels} onChoice={(choice) => menu.destroy(() => resolve(choice))} />,
      );
    }),
  );

const PopupMenu = ({
  top,
  labels,
  onChoice,
}: {
  top: number;
  labels: readonly string[];
  onChoice: (choice: MenuChoice) => void;
}) => {
  const { colors, elevation } = useTheme();
  const { height } = useWindowDimensions();
  const box = useRef<View>(null);
  const dismiss = useEffectEvent(() => {
    onChoice({ result: 'dismissed' });
    return true;
  });

  useCovering(true, box);
  useEffect(() => onBackPress(() => dismiss()), []);

  const lowest = height - labels.length * ROW - SPACE.sm;
  return (
    <>
      <Ripple
        aria-label="Close the menu"
        rippleColor={COLOR.transparent}
        shadeColor={COLOR.transparent}
        onPress={() => onChoice({ result: 'dismissed' })}
        style={StyleSheet.absoluteFill}
      />
      <View
        ref={box}
        role="menu"
        tabIndex={-1}
        style={[
          styles.menu,
          elevation.floating,
          { top: Math.max(SPACE.sm, Math.min(top, lowest)), backgroundColor: colors.background },
        ]}
      >
        {labels.map((label, index) => (
          <Ripple
            key={label}
            role="menuitem"
            onPress={() => onChoice({ result: 'itemSelected', index })}
            style={styles.row}
          >
            <Text style={TYPE.row}>{label}</Text>
          </Ripple>
        ))}
      </View>
    </>
  );
};

const ROW = 48;

const styles = StyleSheet.create({
  menu: { position: 'absolute', right: SPACE.sm, minWidth: 160, borderRadius: RADIUS.control, outlineWidth: 0 },
  row: { minHeight: ROW, justifyContent: 'center', paddingHorizontal: SPACE.lg },
});
