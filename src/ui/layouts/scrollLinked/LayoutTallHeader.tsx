import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { COLOR } from '@/core/theme/palette';
import { sceneOptions } from '../../header/scene';
import { HEADER, STATUS, TOOLBAR } from '../../toolbar/sizes';
import { between, type HeaderOfNavigator, useScrollOffset } from './scrollLinked';

interface LayoutTallHeaderProps {
  screenProps: HeaderOfNavigator;
  /** What fills the header. */
  renderHeaderBackdrop: () => ReactNode;
  children?: ReactNode;
}

const TALL = 330;

/** A page under a tall header, which shrinks to the toolbar as the page is scrolled. No screen uses it yet. */
export const LayoutTallHeader = ({ screenProps, renderHeaderBackdrop, children }: LayoutTallHeaderProps) => {
  const { offset, onScroll } = useScrollOffset();
  const { options } = sceneOptions(screenProps);
  const { Header } = screenProps;
  const title = {
    left: between(offset, [0, TALL + HEADER], [0, 46]),
    width: between(offset, [0, TALL + HEADER], [260, 200]),
  };
  return (
    <View style={styles.page}>
      <ScrollView scrollEventThrottle={1} onScroll={onScroll} style={styles.content}>
        {children}
      </ScrollView>
      {Header && (
        <Animated.View
          style={[
            styles.header,
            options.headerStyle,
            { height: between(offset, [-TALL, TALL + STATUS], [TALL, HEADER]) },
          ]}
        >
          <Header
            title=""
            statusbarStyle={{
              backgroundColor: between(offset, [-TALL, 0], ['rgba(33, 33, 33, 1)', 'rgba(33, 33, 33, 0.2)']),
            }}
            toolbarStyle={[styles.toolbar, { top: between(offset, [STATUS - TALL, HEADER - TALL], [TOOLBAR, 0]) }]}
          >
            <Animated.View
              style={[
                StyleSheet.absoluteFill,
                { opacity: offset.interpolate({ inputRange: [0, TALL + STATUS], outputRange: [1, 0] }) },
              ]}
            >
              {renderHeaderBackdrop()}
            </Animated.View>
            <Animated.Text numberOfLines={1} style={[options.headerTitleStyle, styles.title, title]}>
              {options.title}
            </Animated.Text>
          </Header>
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { marginTop: 200 },
  header: { position: 'absolute', width: '100%', maxHeight: TALL, overflow: 'hidden' },
  toolbar: { backgroundColor: COLOR.transparent },
  title: { position: 'absolute', bottom: 10, backgroundColor: COLOR.transparent },
});
