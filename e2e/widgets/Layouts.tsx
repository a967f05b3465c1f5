import { Animated, StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { type CollapseProps, ParallaxHeader } from '@/ui/layouts/ParallaxHeader';
import { TITLE_LEFT, TOOLBAR } from '@/ui/toolbar/sizes';

/** Pages under a header, each in a window of its own. */
export const Layouts = () => (
  <View style={styles.wide}>
    <View style={styles.window}>
      <ParallaxHeader
        rightIcons={['share', 'favorite']}
        renderHeaderBackground={<AsyncImage source={{ uri: '/media/show-01.jpg' }} style={styles.fill} />}
        renderHeader={<Title />}
        renderContent={
          <View style={styles.content}>
            {Array.from({ length: 12 }, (_, line) => (
              <Text key={line}>Eight aerialists, two ribbons of silk and one live quartet.</Text>
            ))}
          </View>
        }
      />
    </View>
    <View style={styles.window}>
      <LayoutStaticHeader title="Contact" renderBody={() => <Text style={styles.content}>The page</Text>} />
    </View>
  </View>
);

/** Moves into the bar as the picture goes. */
const Title = ({ scrollValue, inputRange = [0, 1, 2] }: CollapseProps) => (
  <Animated.View
    style={[
      styles.title,
      {
        left: scrollValue?.interpolate({
          inputRange,
          outputRange: [SPACE.lg, SPACE.lg, TITLE_LEFT],
          extrapolate: 'clamp',
        }),
      },
    ]}
  >
    <Text style={styles.name}>Silk & Ember</Text>
  </Animated.View>
);

const styles = StyleSheet.create({
  wide: { marginHorizontal: -SPACE.lg, gap: SPACE.lg },
  window: { height: 480 },
  fill: { width: '100%', height: '100%' },
  content: { padding: SPACE.lg, gap: SPACE.lg },
  title: { position: 'absolute', bottom: 0, height: TOOLBAR, justifyContent: 'center' },
  name: { ...TYPE.bar, color: COLOR.white },
});
