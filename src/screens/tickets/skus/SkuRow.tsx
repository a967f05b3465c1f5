import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductType } from '@/core/config/productTypes';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { isSkuSoldOut } from '@/shop/tickets/productSkus/ticketsLeft';
import { Divider, Icon, Ripple, Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';
import type { Information } from './informationSheet';
import { SkuAvailable } from './SkuAvailable';
import { SkuOffers } from './SkuOffers';
import { SkuTicketSelection } from './SkuTicketSelection';

export interface SkuRowProps {
  sku: OrderItem;
  productType: ProductType;
  onInfoPress?: (information: Information) => void;
  /** Called when the shopper has chosen it, not when it is taken back. */
  onSelect?: (sku: OrderItem) => void;
}

/** One ticket type: its name, what speaks for it, its price, and how many of it the shopper wants. */
export const SkuRow = ({
  sku,
  productType,
  onInfoPress,
  onSelect,
  hasOffers = true,
  pictureStyle,
}: SkuRowProps & { hasOffers?: boolean; pictureStyle: StyleProp<ViewStyle> }) => {
  const { colors } = useTheme();
  const [seatMap] = sku.TheaterMap ?? [];
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={styles.content}>
        <SkuHeader name={sku['@SkuName'] ?? ''} notes={sku.Notes} onInfoPress={onInfoPress} />
        {seatMap?.Path && (
          <AsyncImage
            source={{ uri: seatMap.Path }}
            resizeMode="contain"
            aria-label="Where these seats are"
            style={[styles.picture, pictureStyle]}
          />
        )}
        {hasOffers && <SkuOffers sku={sku} productType={productType} onInfoPress={onInfoPress} />}
        <SkuAvailable sku={sku} onSelect={onSelect} />
        {!isSkuSoldOut(sku) && <SkuTicketSelection sku={sku} productType={productType} />}
      </View>
      <Divider style={styles.divider} />
    </View>
  );
};

interface SkuHeaderProps {
  name: string;
  notes?: string;
  onInfoPress?: SkuRowProps['onInfoPress'];
}

const SkuHeader = ({ name, notes, onInfoPress }: SkuHeaderProps) => {
  const { colors } = useTheme();
  const title = <Text style={styles.name}>{name}</Text>;
  if (!notes || !onInfoPress) return title;
  return (
    <Ripple
      aria-label={`About ${name}`}
      hitSlop={SPACE.md}
      onPress={() => onInfoPress({ title: name, notes })}
      style={styles.header}
    >
      {title}
      <View style={styles.info}>
        <Icon name="info-outline" size={22} color={colors.primary} />
      </View>
    </Ripple>
  );
};

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.sm },
  // It has room around it.
  info: { marginRight: -5, marginVertical: -6 },
  name: { ...TYPE.name, flex: 1, textTransform: 'capitalize' },
  picture: { alignSelf: 'center', marginVertical: SPACE.xs },
  divider: { marginVertical: 0 },
});
