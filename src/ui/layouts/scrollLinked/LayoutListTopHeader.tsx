import { type ReactNode, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { Header, type HeaderProps } from '../../header/Header';
import { HEADER, TOOLBAR } from '../../toolbar/sizes';
import { HeaderSpace, type ListProps } from './LayoutListAutoHeader';
import { useScrollOffset } from './scrollLinked';

interface LayoutListTopHeaderProps extends HeaderProps {
  renderList: (
    properties: ListProps & {
      /** How high the dates under the toolbar are. */
      headerOffset: number;
      scrollValue: Animated.Value;
    },
  ) => ReactNode;
}

/** A list under a header that stays, and starts afresh with each search. No screen uses it yet. */
export const LayoutListTopHeader = ({ renderList, children, ...header }: LayoutListTopHeaderProps) => {
  const { offset: scrollValue, onScroll } = useScrollOffset();
  const [headerOffset, setHeaderOffset] = useState(0);
  const scrollProps = {
    onScroll,
    scrollEventThrottle: 16,
    scrollsToTop: true,
    contentInset: { top: TOOLBAR },
    contentOffset: { x: 0, y: -TOOLBAR },
  };
  return (
    <View style={styles.page}>
      {renderList({ headerOffset, scrollValue, scrollProps, ListHeaderComponent: HeaderSpace })}
      <View key={String(header.isFetching)} style={styles.header}>
        <Header
          {...header}
          searchHeaderLayout={({ nativeEvent }) => setHeaderOffset(Math.round(nativeEvent.layout.height))}
        />
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'column-reverse', justifyContent: 'flex-end' },
  header: { width: '100%', height: HEADER },
});
