import { StyleSheet } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { BackgroundFade, Badge, Card, COLOR, Divider, Icon, LitBox, Surface, Text } from '@/ui';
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
      <Badge
        status={Badge.STATUS.ALERT}
        text="A badge with a whole sentence wraps, however long it may be"
        textStyle={styles.badge}
      />
      <Badge text="SHOW" textStyle={TYPE.badge} style={{ backgroundColor: COLOR.ardenza.colorLobsterBuffet }} />
    </Row>
    <Row title="Lit boxes: day, banner">
      <LitBox color={orange} style={styles.day}>
        <Text style={TYPE.caption}>Thu</Text>
        <Text style={TYPE.heading}>5</Text>
      </LitBox>
      <LitBox color={orange} plateStyle={styles.fromSideToSide} style={styles.banner}>
        <Icon name="schedule" size={18} />
        <Text style={TYPE.small}>LAST BOOKED 12 MINUTES AGO</Text>
      </LitBox>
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
  day: { width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
  banner: {
    flexDirection: 'row',
    width: '100%',
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0,
  },
  fromSideToSide: { left: 0, right: 0 },
});
