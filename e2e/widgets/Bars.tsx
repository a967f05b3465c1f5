import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { EmptyPage, FailedPage, IconToggle, MainButton, Price, SheetHeader, StickyBar, Surface, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { Row } from './Row';

const nothing = () => undefined;

/** What a screen has at its edges, and in its middle when it has nothing else. */
export const Bars = () => {
  const { colors } = useTheme();
  return (
    <>
      <Row title="Prices: in lists, bars, bills and for rooms">
        <Price price={89} />
        <Price price={89} former={119} />
        <Price price={89} former={89.4} unit="/ea" />
        <Price price={238} unit="+ Fees" size="bar" />
        <Price price={1309.95} digits={2} size="bar" />
        <Price price={161.42} former={219} digits={2} size="amount" />
        <Price price={129} former={172} size="room" stacked />
      </Row>
      <View style={styles.wide}>
        <StickyBar>
          <MainButton title="Search Hotels" />
        </StickyBar>
        <StickyBar
          summary={
            <View>
              <Text style={[TYPE.small, { color: colors.quiet }]}>4 Tickets</Text>
              <Text style={TYPE.row}>
                Total: <Text style={styles.bold}>$309.95</Text>
              </Text>
            </View>
          }
        >
          <MainButton title="Place Order" />
        </StickyBar>
        <StickyBar
          summary={
            <>
              <Text style={TYPE.row}>2 Tickets</Text>
              <Price price={178} unit="+ Fees" size="bar" />
            </>
          }
        >
          <MainButton dark title="Add to Cart" capitals={false} />
          <MainButton title="Buy Now" capitals={false} iconAfter="arrow-forward" />
        </StickyBar>
        <Surface>
          <SheetHeader onClose={nothing} />
          <SheetHeader title="Silk & Ember" detail="1,204 Reviews" onClose={nothing} />
          <SheetHeader title="Room with a title that needs more than one line on a phone" onClose={nothing}>
            <IconToggle name="share" aria-label="Share" color={colors.text} />
          </SheetHeader>
        </Surface>
      </View>
      <EmptyPage icon="shopping-cart" title="You have no items in your cart." text="Get your vacation started below!" />
      <FailedPage text="The results did not load." onRetry={nothing} />
    </>
  );
};

const styles = StyleSheet.create({
  wide: { marginHorizontal: -SPACE.lg, gap: SPACE.lg },
  bold: { fontWeight: 'bold' },
});
