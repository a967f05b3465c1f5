import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { delay } from '@/core/util/timing';
import { Button, Chip, COLOR, FadeText, Icon, IconToggle, MainButton, Ripple, Text } from '@/ui';
import { ContentColor } from '@/ui/contentColor';
import { useTheme } from '@/ui/theme';
import { Row } from './Row';

const orange = COLOR.ardenza.colorArdenzaOrange;

export const Buttons = () => {
  const { colors } = useTheme();
  const [ready, setReady] = useState(false);
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Row title="Main">
        <MainButton title="Continue Checkout" iconBefore="lock" />
      </Row>
      <View style={styles.pair}>
        <MainButton title="Search Hotels" />
        <MainButton title="Select Dates" disabled />
      </View>
      <View style={styles.pair}>
        <MainButton dark title="Add to Cart" capitals={false} />
        <MainButton title="Buy Now" capitals={false} iconAfter="arrow-forward" />
      </View>
      <Row title="In lists">
        <MainButton inList title="Select" />
        <MainButton inList title="Remove" color={COLOR.red500} />
        <MainButton inList title="Apply" busy />
        <MainButton inList title="Sold Out" disabledColor={COLOR.red500} disabled />
      </Row>
      <Row title="A title that is too long for one line">
        <MainButton title="Enter the gift card or promo code that you have got by e-mail" iconBefore="card-giftcard" />
        <Button color={orange}>
          <FadeText title="A title that fades may be just as long as others" textStyle={TYPE.button} />
          <Icon name="arrow-forward" size={20} />
        </Button>
      </Row>
      <Row title="Without a colour, disabled, another brand's, without a fill">
        <Button title="Plain" />
        <Button title="Plain" disabled />
        <Button title="Wallet" plain color="#ffc439" />
        <Button title="Clear" color={COLOR.transparent} />
        <Button title="Clear" color={COLOR.transparent} disabled />
      </Row>
      <Row title="Disabled until the other is pressed; busy after a press">
        <Button title={`Pressed ${presses}`} color={orange} disabled={!ready} onPress={() => setPresses(presses + 1)} />
        <Button title={ready ? 'Disable' : 'Enable'} onPress={() => setReady(!ready)} />
        <Button title="Order" color={orange} onPress={() => delay(2000)} />
      </Row>
      <Chips />
      <Row title="Round">
        <Button aria-label="Dates" color={orange} style={[styles.round, styles.floating]}>
          <Icon name="calendar-today" />
        </Button>
        <IconToggle name="favorite" aria-label="Favorite" color={COLOR.red400} />
        <IconToggle name="share" aria-label="Share" color={colors.text} />
        <IconToggle name="info-outline" aria-label="About" color={colors.primary} />
        <IconToggle name="share" aria-label="Share, not now" color={colors.text} disabled />
      </Row>
      <Ripple style={styles.row}>
        <Icon name="account-circle" color={colors.text} />
        <Text style={[TYPE.row, styles.grow]}>A row to press</Text>
        <Icon name="chevron-right" color={colors.quiet} />
      </Ripple>
      <View style={[styles.night, { backgroundColor: colors.night }]}>
        <ContentColor value={colors.white}>
          <IconToggle name="arrow-back" aria-label="Back" />
          <Text style={TYPE.bar}>Words on night</Text>
          <IconToggle name="tune" aria-label="Filter" disabled />
          <IconToggle name="shopping-cart" aria-label="Cart" />
        </ContentColor>
      </View>
    </>
  );
};

const Chips = () => {
  const [genres, setGenres] = useState(['Comedy']);
  const [sort, setSort] = useState('Popular');
  const toggle = (genre: string) =>
    setGenres(genres.includes(genre) ? genres.filter((other) => other !== genre) : [...genres, genre]);
  return (
    <>
      <Row title="Chips: several, and one of several">
        {['Adult', 'Comedy', 'Concerts', 'Magic'].map((genre) => (
          <Chip key={genre} label={genre} chosen={genres.includes(genre)} onPress={() => toggle(genre)} />
        ))}
        <Chip label="Sold out" chosen={false} disabled />
      </Row>
      <View role="radiogroup" style={styles.chips}>
        {['Popular', 'Price - Low to High', 'Name'].map((id) => (
          <Chip key={id} role="radio" label={id} chosen={id === sort} onPress={() => setSort(id)} />
        ))}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: SPACE.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  round: { width: 56, height: 56, borderRadius: 28 },
  floating: { boxShadow: '0px 4px 12px rgba(58, 36, 18, 0.32)' },
  row: { flexDirection: 'row', alignItems: 'center', height: SIZE.row, gap: SPACE.sm },
  grow: { flex: 1 },
  night: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', padding: SPACE.sm },
});
