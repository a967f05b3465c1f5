import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { Button, COLOR, Icon, IconToggle, Ripple, Text } from '@/ui';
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
        <Button title="Search Hotels" color={orange} titleColor="#fff" style={styles.main} />
        <Button
          title="Select Dates"
          color={orange}
          disabledColor="#ccc"
          titleColor="#fff"
          disabled
          style={styles.main}
        />
      </Row>
      <Row title="In lists">
        <Button title="Select" color={orange} titleColor="#fff" style={styles.small} />
        <Button title="Remove" color={COLOR.red500} titleColor="#fff" style={styles.small} />
        <Button title="Apply" color={orange} titleColor="#fff" busy style={styles.small} />
        <Button title="Sold Out" disabledColor={COLOR.red500} titleColor="#fff" disabled style={styles.small} />
      </Row>
      <Row title="Two together">
        <Button color="#2c2826" style={[styles.main, styles.calm]}>
          <Text style={styles.words}>Add to Cart</Text>
        </Button>
        <Button color={orange} style={styles.main}>
          <Text style={styles.words}>Buy Now</Text>
          <Icon name="arrow-forward" size={20} />
        </Button>
      </Row>
      <Row title="Without a colour; another brand's">
        <Button title="Plain" />
        <Button title="Plain" disabled />
        <Button title="Wallet" plain color="#ffc439" titleColor="#111111" />
      </Row>
      <Row title="Disabled until the other is pressed">
        <Button
          title={`Pressed ${presses}`}
          color={orange}
          titleColor="#fff"
          disabled={!ready}
          onPress={() => setPresses(presses + 1)}
        />
        <Button title={ready ? 'Disable' : 'Enable'} onPress={() => setReady(!ready)} />
      </Row>
      <Row title="Round">
        <Button aria-label="Dates" color={orange} style={[styles.round, styles.floating]}>
          <Icon name="calendar-today" />
        </Button>
        <IconToggle name="favorite" aria-label="Favorite" color={COLOR.red400} />
        <IconToggle name="share" aria-label="Share" color={colors.text} />
        <IconToggle name="info-outline" aria-label="About" color={colors.primary} />
        <IconToggle name="share" aria-label="Share, not now" color={colors.disabled} disabled />
      </Row>
      <Ripple style={styles.row}>
        <Icon name="account-circle" color={colors.text} />
        <Text style={[TYPE.row, styles.grow]}>A row to press</Text>
        <Icon name="chevron-right" color={colors.quiet} />
      </Ripple>
      <View style={[styles.night, { backgroundColor: colors.night }]}>
        <IconToggle name="arrow-back" aria-label="Back" />
        <IconToggle name="tune" aria-label="Filter" />
        <IconToggle name="shopping-cart" aria-label="Cart" />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  main: { height: SIZE.button, flexGrow: 1, flexBasis: 0 },
  small: { height: SIZE.buttonInList },
  calm: { borderWidth: 2, borderColor: '#5a5550' },
  words: { ...TYPE.small, fontWeight: '600', color: COLOR.white },
  round: { width: 56, height: 56, borderRadius: 28 },
  floating: { boxShadow: '0px 4px 12px rgba(58, 36, 18, 0.32)' },
  row: { flexDirection: 'row', alignItems: 'center', height: SIZE.row, gap: SPACE.sm },
  grow: { flex: 1 },
  night: { flexDirection: 'row', justifyContent: 'space-between', padding: SPACE.sm },
});
