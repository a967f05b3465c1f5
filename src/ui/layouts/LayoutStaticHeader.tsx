import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Header, type HeaderProps } from '../header/Header';
import { Surface } from '../widgets/Surface';

export interface LayoutStaticHeaderProps extends Omit<HeaderProps, 'isSearchable'> {
  /** Makes the page where it comes without children. Gets all other properties of the layout. */
  renderBody?: (properties: Omit<LayoutStaticHeaderProps, 'renderBody' | 'children'>) => ReactNode;
}

/** A page under a header that stays where it is. */
export const LayoutStaticHeader = ({ renderBody, children, ...rest }: LayoutStaticHeaderProps) => (
  <Header {...rest} isSearchable={false}>
    <Surface style={styles.body}>{children ?? renderBody?.(rest)}</Surface>
  </Header>
);

const styles = StyleSheet.create({ body: { flex: 1 } });
