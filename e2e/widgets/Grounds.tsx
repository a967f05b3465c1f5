import { StyleSheet, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { BackgroundFade, Badge, COLOR, Card, Divider, Icon, LitFill, Surface, Text } from '@/ui';
import { Row } from './Row';

const orange = COLOR.ardenza.colorArdenzaOrange;

export const Grounds = () => (
  <>
    <Card style={styles.box}>
      <Text style={TYPE.name}>Card</Text>
      <Divider />
      <Text style={TYPE.body}>With a divider</Text>
    </Card>
    <Surface elevation="topBar" style={styles.box}>
      <Text>Surface under the toolbar</Text>
    </Surface>
    <Surface elevation="bottomBar" style={styles.box}>
      <Text>Surface as a bar</Text>
    </Surface>
    <Surface elevation="floating" style={[styles.box, styles.round]}>
      <Text>Surface that floats</Text>
    </Surface>
    <Row title="Badges">
      {Object.keys(Badge.STATUS).map((status) => (
        <Badge key={status} status={status} text={status} textStyle={styles.badge} />
      ))}
      <Badge text="None" />
      <Badge status={Badge.STATUS.COMFORT}>
        <Icon name="check" size={16} />
      </Badge>
      <Badge text="SHOW" textStyle={TYPE.badge} style={{ backgroundColor: COLOR.ardenza.colorLobsterBuffet }} />
    </Row>
    <Row title="Lit fills: chip, day, banner">
      <View style={styles.chip}>
        <LitFill color={orange} radius={RADIUS.round} />
        <Text style={[TYPE.small, styles.white]}>Comedy</Text>
      </View>
      <View style={[styles.chip, styles.day]}>
        <LitFill color={orange} />
        <Text style={[TYPE.heading, styles.white]}>5</Text>
      </View>
      <View style={[styles.chip, styles.banner]}>
        <LitFill color={orange} radius={0} style={styles.fromEdgeToEdge} />
        <Text style={[TYPE.small, styles.white]}>LAST BOOKED 12 MINUTES AGO</Text>
      </View>
    </Row>
    <Card style={styles.box}>
      <Text style={TYPE.body}>
        Words that fade into the ground below, line after line, until nothing is left of them.
      </Text>
      <BackgroundFade style={[StyleSheet.absoluteFill, styles.round]} />
    </Card>
  </>
);

const styles = StyleSheet.create({
  box: { padding: SPACE.md },
  round: { borderRadius: RADIUS.card },
  badge: { fontSize: 14 },
  chip: {
    height: 36,
    paddingHorizontal: SPACE.lg,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: orange,
  },
  day: { height: 48, borderRadius: RADIUS.control },
  banner: { width: '100%', borderRadius: 0 },
  fromEdgeToEdge: { left: 0, right: 0 },
  white: { color: COLOR.white },
});
