import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import type { catalogDetails } from '@/shop/checkout/bookedProduct.selectors';
import { Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';

/*
 * What the sections of the confirmation are made of.
 */

export const Title = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

export const Subtitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.subtitle}>
    {children}
  </Text>
);

interface KeyValuePairProps {
  name: string;
  value?: ReactNode;
  style?: StyleProp<TextStyle>;
}

export const KeyValuePair = ({ name, value, style }: KeyValuePairProps) => (
  <Text style={TYPE.body}>
    <Text style={styles.bold}>{name}</Text>
    {': '}
    <Text style={style}>{value}</Text>
  </Text>
);

export const List = ({ items }: { items: readonly string[] }) => (
  <View style={styles.list}>
    {items.map((item) => (
      <Text key={item} style={TYPE.body}>
        {item}
      </Text>
    ))}
  </View>
);

export const Note = ({ message }: { message: string }) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.note, { backgroundColor: colors.sand }]}>
      <Text style={TYPE.body}>
        <Text style={styles.bold}>{'PLEASE NOTE: '}</Text>
        {message}
      </Text>
    </View>
  );
};

interface ImageRowProps {
  venueInfo?: readonly (string | undefined)[];
  productName?: string;
  catalogDetails: Pick<ReturnType<typeof catalogDetails>, 'imageSrc'>;
}

/** What was bought, and where it is. */
export const ImageRow = ({ venueInfo = [], productName, catalogDetails: { imageSrc } }: ImageRowProps) => {
  const { colors } = useTheme();
  return (
    <View style={styles.imageRow}>
      <AsyncImage source={{ uri: imageSrc }} style={styles.image} />
      <View style={styles.besideImage}>
        {productName && (
          <Text numberOfLines={3} style={styles.product}>
            {productName}
          </Text>
        )}
        {venueInfo.map(
          (line) =>
            line && (
              <Text key={line} style={[TYPE.small, { color: colors.quiet }]}>
                {line}
              </Text>
            ),
        )}
      </View>
    </View>
  );
};

export const FormattedUSD = ({ value, style }: { value: number; style?: StyleProp<TextStyle> }) => (
  <Text style={style}>{formatUsd(value)}</Text>
);

const styles = StyleSheet.create({
  title: { ...TYPE.heading, textDecorationLine: 'underline' },
  subtitle: { ...TYPE.small, fontWeight: '700', marginTop: SPACE.sm },
  bold: { fontWeight: '600' },
  list: { gap: SPACE.sm },
  note: { marginVertical: SPACE.sm, padding: SPACE.md, borderRadius: RADIUS.card },
  imageRow: { flexDirection: 'row', columnGap: SPACE.md, marginVertical: SPACE.sm },
  image: { width: 130, height: 87, borderRadius: RADIUS.control },
  besideImage: { flex: 1 },
  product: { ...TYPE.row, fontWeight: '600', textTransform: 'uppercase' },
});
