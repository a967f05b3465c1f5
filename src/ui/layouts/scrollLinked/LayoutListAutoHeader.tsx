import { type ComponentType, type ReactNode, type Ref } from 'react';
import { type FlatList, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { HEADER, TOOLBAR } from '../../toolbar/sizes';
import { between, type HeaderOfNavigator, useScrollOffset } from './scrollLinked';

export interface ListProps {
  /** For the list, whose scrolling moves the header. */
  scrollProps: ScrollViewProps & { ref?: Ref<FlatList> };
  /** Keeps the first row below the header. */
  ListHeaderComponent: ComponentType;
}

interface LayoutListAutoHeaderProps {
  renderList: (properties: ListProps) => ReactNode;
  isFetching?: boolean;
  screenProps?: HeaderOfNavigator;
}

/** A list whose toolbar scrolls away with it. No screen uses it yet. */
export const LayoutListAutoHeader = ({ renderList, isFetching, screenProps }: LayoutListAutoHeaderProps) => {
  const { offset, onScroll } = useScrollOffset();
  const Header = screenProps?.Header;
  if (!Header) return null;
  return (
    <View style={styles.page}>
      {renderList({ scrollProps: { onScroll, ref: start, scrollEventThrottle: 16 }, ListHeaderComponent: HeaderSpace })}
      <View style={styles.header}>
        <Header
          title="LayoutListAutoHeader"
          isFetching={isFetching}
          toolbarStyle={{ transform: [{ translateY: between(offset, [0, TOOLBAR], [0, -TOOLBAR]) }] }}
        />
      </View>
    </View>
  );
};

/** Outside the component, so that it runs once for each list. */
const start = (list: FlatList | null): void => list?.scrollToOffset({ offset: 100, animated: true });

/** As high as the header. */
export const HeaderSpace = () => <View style={styles.space} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  space: { width: '100%', height: HEADER },
  header: { position: 'absolute', top: 0, width: '100%', height: HEADER },
});
