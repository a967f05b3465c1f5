import { useMemo, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ACTIONS } from '@/analytics';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN, RADIUS, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha, COLOR } from '@/core/theme/palette';
import { toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { counted, plural } from '@/core/util/text';
import { useHasSlidIn, useNavigator } from '@/navigation/toolkit';
import { chosen } from '@/platform/chosen';
import { useInsets } from '@/platform/safeArea';
import { PageSheet } from '@/platform/views/PageSheet';
import { selectItemQuantity } from '@/shop/buying/chooseSeats';
import { chooseAlone } from '@/shop/cart/oneAtATime';
import { getBestFitSkuFromQuantityFactory } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { IconToggle, Ripple, Surface, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface QuantitySelectionListProps {
  /** The highest number on offer. */
  tickets?: number;
  selectedQuantity?: number;
  toggleTicketQuantity?: boolean;
}

/** Asks how many tickets it shall be: at first on the full screen, since nothing can be shown before. */
export const QuantitySelectionList = ({
  tickets = 12,
  selectedQuantity = 0,
  toggleTicketQuantity = false,
}: QuantitySelectionListProps) => {
  const dispatch = useDispatch();
  const { goBack } = useNavigator();
  const hasSlidIn = useHasSlidIn();
  const isFirst = selectedQuantity === 0;

  const close = () => {
    dispatch(toggleOff(toggleTicketQuantitySelection));
    if (isFirst) goBack();
  };
  return (
    <PageSheet
      aria-label="Number of tickets"
      visible={hasSlidIn && (isFirst || toggleTicketQuantity)}
      onClose={close}
      form={isFirst ? 'full' : 'page'}
    >
      <Counts tickets={tickets} selectedQuantity={selectedQuantity} close={close} />
    </PageSheet>
  );
};

const Counts = ({
  tickets,
  selectedQuantity,
  close,
}: {
  tickets: number;
  selectedQuantity: number;
  close: () => void;
}) => {
  const { top, bottom } = useInsets();
  return (
    <Surface style={[styles.sheet, { paddingTop: top }]}>
      <QuantitySelectionHeader selectedQuantity={selectedQuantity} closeModal={close} />
      <View style={styles.counts}>
        <FlatList
          data={Array.from({ length: tickets }, (_, i) => i + 1)}
          keyExtractor={(quantity) => `${quantity}_qty`}
          getItemLayout={(_, index) => ({ length: PITCH, offset: 10 + PITCH * index, index })}
          renderItem={({ item }) => <QuantitySelectionListItem quantity={item} isChosen={item === selectedQuantity} />}
          contentContainerStyle={[styles.list, { paddingBottom: bottom && 30 }]}
        />
      </View>
    </Surface>
  );
};

/** The first time there is nothing to go back to but the screen before. */
const QuantitySelectionHeader = ({
  selectedQuantity,
  closeModal,
}: {
  selectedQuantity: number;
  closeModal: () => void;
}) => {
  const { colors } = useTheme();
  // The choice does not change it, while the sheet goes down.
  const [isFirst] = useState(selectedQuantity === 0);
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        How many tickets ?
      </Text>
      <IconToggle
        name={isFirst ? 'chevron-left' : 'close'}
        aria-label={isFirst ? 'Back' : 'Close'}
        size={isFirst ? 28 : 24}
        color={colors.text}
        onPress={closeModal}
        containerStyle={[styles.icon, isFirst ? { left: SPACE.sm } : { right: SPACE.sm }]}
      />
    </View>
  );
};

const QuantitySelectionListItem = ({ quantity, isChosen }: { quantity: number; isChosen: boolean }) => {
  const canSeat = useMemo(() => getBestFitSkuFromQuantityFactory(quantity), [quantity]);
  return useSelector(canSeat) ? (
    <QuantitySelectionListItemAvailable quantity={quantity} isChosen={isChosen} />
  ) : (
    <SkuQuantityListItemSoldout quantity={quantity} />
  );
};

const QuantitySelectionListItemAvailable = ({ quantity, isChosen }: { quantity: number; isChosen: boolean }) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const look = isChosen
    ? { borderColor: colors.primary, backgroundColor: alpha(colors.primary, 0.1) }
    : { borderColor: colors.line, backgroundColor: colors.background };
  return (
    <Ripple
      aria-label={counted(quantity, 'Ticket')}
      {...chosen(isChosen)}
      i13nModel={{ type: 'quantity:change', category: 'QuantitySelect', action: ACTIONS.CLICK, label: quantity }}
      onPress={() => void chooseAlone(async (isWanted) => dispatch(selectItemQuantity({ quantity, isWanted })))}
      style={[styles.card, look]}
    >
      <CountText quantity={quantity} />
    </Ripple>
  );
};

/** No price level has so many seats side by side. */
const SkuQuantityListItemSoldout = ({ quantity }: { quantity: number }) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderColor: alpha(COLOR.red500, 0.3) }]}>
      <CountText quantity={quantity} style={[styles.struck, { color: colors.quiet }]} />
      <Text style={[TYPE.small, { color: colors.errorWord }]}>Sold out</Text>
    </View>
  );
};

const CountText = ({ quantity, style }: { quantity: number; style?: StyleProp<TextStyle> }) => (
  <Text style={[styles.count, style]}>
    <Text style={styles.number}>{quantity}</Text>
    {` ${plural(quantity, 'Ticket')}`}
  </Text>
);

const PITCH = SIZE.row + SPACE.sm;

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  counts: { flex: 1 },
  header: { height: SIZE.toolbar, justifyContent: 'center' },
  title: { ...TYPE.heading, textAlign: 'center' },
  icon: { position: 'absolute' },
  list: { ...COLUMN, paddingTop: 10, paddingHorizontal: SPACE.md },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SIZE.row,
    marginBottom: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    borderWidth: 1,
    borderRadius: RADIUS.control,
  },
  count: { ...TYPE.entry, fontSize: 17 },
  number: { fontWeight: '700' },
  struck: { textDecorationLine: 'line-through' },
});
