import { Children, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { useInsets } from '@/platform/safeArea';
import { useLowestBar } from '../overlays/useLowestBar';
import { Surface } from '../widgets/Surface';

interface StickyBarProps {
  /** What it costs. Beside a single button it stands at the left, above two it has a line of its own. */
  summary?: ReactNode;
  /** One or two buttons, not in a fragment. */
  children: ReactNode;
}

/** The bar at the foot of a screen, under the part that scrolls. Messages float above it. */
export const StickyBar = ({ summary, children }: StickyBarProps) => {
  const [height, setHeight] = useState(0);
  const { bottom } = useInsets();
  useLowestBar(height);
  const isSingle = Children.toArray(children).length === 1;
  return (
    <Surface
      elevation="bottomBar"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.bar, { paddingBottom: SPACE.md + bottom }]}
    >
      <View style={[styles.content, isSingle && styles.row]}>
        {summary && <View style={[styles.summary, isSingle && styles.half]}>{summary}</View>}
        <View style={[styles.buttons, isSingle && styles.half]}>{children}</View>
      </View>
    </Surface>
  );
};

const styles = StyleSheet.create({
  bar: { paddingTop: SPACE.md, paddingHorizontal: SPACE.md, zIndex: 1 },
  content: { ...COLUMN, gap: SPACE.sm },
  row: { flexDirection: 'row', alignItems: 'center' },
  summary: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: SPACE.sm },
  buttons: { flexDirection: 'row', columnGap: SPACE.sm },
  half: { flex: 1 },
});
