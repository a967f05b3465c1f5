import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { getItinerary, shouldShowItinerary } from '@/shop/checkout/itinerary.selectors';
import { Text } from '@/ui';
import { Title } from './rows';

/** What the shopper does on which day, when there is more than one thing to do. */
export const Itinerary = ({ orderItems }: { orderItems: readonly OrderItem[] }) =>
  shouldShowItinerary(orderItems) && (
    <View style={styles.days}>
      <Title>Your Ardenza Itinerary</Title>
      {getItinerary(orderItems).map(([day, activities]) => (
        <Fragment key={day}>
          <Text style={styles.day}>{day}</Text>
          {activities.map((activity, index) => (
            <Text key={index} style={TYPE.body}>{`• ${activity}`}</Text>
          ))}
        </Fragment>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  days: { gap: SPACE.xs },
  day: { ...TYPE.body, fontWeight: '700' },
});
