import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Header, type HeaderProps } from '../header/Header';
import { Surface } from '../widgets/Surface';

export interface LayoutStaticHeaderProps extends Omit<HeaderProps, 'children' | 'isSearchable'> {
  /** Gets all other properties of the layout. */
  renderBody?: (properties: Omit<LayoutStaticHeaderProps, 'renderBody'>) => ReactNode;
}

/** A page under a header that stays where it is. */
export const LayoutStaticHeader = memo(function LayoutStaticHeader({ renderBody, ...rest }: LayoutStaticHeaderProps) {
  return (
    <Header {...rest} isSearchable={false}>
      <Surface style={styles.body}>{renderBody?.(rest)}</Surface>
    </Header>
  );
});

const styles = StyleSheet.create({ body: { flex: 1 } });
