import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Card, FadeText, Indicator, Spinner, Text } from '@/ui';
import { Row } from './Row';

/** Long enough to press something meanwhile, also on a slow machine. */
const ORDERING_MS = 10_000;

export const Waiting = () => {
  const [waits, setWaits] = useState(true);
  const [title, setTitle] = useState('First title');
  const [orders, setOrders] = useState(0);
  const [isOrdering, setOrdering] = useState(false);

  const order = () => {
    setOrders(orders + 1);
    setOrdering(true);
    setTimeout(() => setOrdering(false), ORDERING_MS);
  };

  return (
    <>
      <Row title="Spinners">
        <Spinner size={16} />
        <Spinner size={24} />
        <Spinner />
      </Row>
      <Card style={styles.box}>
        <Text>The indicator covers this card.</Text>
        <Indicator shouldDisplay={waits} hideText={false} />
      </Card>
      <Card style={styles.box}>
        <Text>Over a whole page it dims what lies under it.</Text>
        <Indicator shouldDisplay={waits} fullScreen hideText={false} />
      </Card>
      <Button title={waits ? 'End' : 'Wait'} onPress={() => setWaits(!waits)} />
      <Indicator shouldDisplay={isOrdering} fullScreen>
        <Card style={styles.box}>
          <Text>{`Ordered ${orders}`}</Text>
          <Button title="Order" onPress={order} />
        </Card>
      </Indicator>
      <View>
        <FadeText title={title} />
      </View>
      <Button title="Other title" onPress={() => setTitle(title === 'First title' ? 'Second title' : 'First title')} />
    </>
  );
};

const styles = StyleSheet.create({
  box: { height: 180, padding: 12, overflow: 'hidden' },
});
