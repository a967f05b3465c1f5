import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { billingForm } from '@/core/forms/forms.selectors';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Button, COLOR, MainButton, Modal, SheetHeader, Snackbar, Text } from '@/ui';
import { Form, TextField } from '@/ui/forms';
import { Row } from './Row';

const reviews = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ id: place, text: `Review ${place + 1}` }));

const Description = ({ lines }: { lines: number }) => (
  <View style={styles.sheet}>
    <Text role="heading" style={TYPE.title}>
      Open Seating
    </Text>
    {Array.from({ length: lines }, (_, line) => (
      <Text key={line} style={TYPE.body}>
        Doors open one hour before the show. Seats are taken as you come, so come early.
      </Text>
    ))}
    <Button
      title="Close and ask for reviews"
      onPress={() => {
        Modal.dismiss();
        showReviews();
      }}
    />
  </View>
);

const Promotion = () => {
  const [isRefused, setRefused] = useState(false);
  const apply = () => {
    setRefused(true);
    Snackbar.show('This code has expired.', { backgroundColor: COLOR.red500, duration: 7000 });
  };
  return (
    <View style={styles.sheet}>
      <Text role="heading" style={TYPE.title}>
        Promo Code
      </Text>
      <Form formSelector={billingForm}>
        <TextField label="Promo Code" fieldKey="promoCode" returnKeyType="done" />
      </Form>
      {isRefused && (
        <Text style={TYPE.body}>
          Codes end with the season that they belong to. You may try another one, or go on to the payment without a
          code.
        </Text>
      )}
      <MainButton title="Apply" onPress={apply} />
    </View>
  );
};

const showDescription = (lines = 1) =>
  Modal.show({ 'aria-label': 'Details', adjustToContentHeight: true, children: <Description lines={lines} /> });

const showReviews = () =>
  Modal.show({
    'aria-label': 'Reviews',
    HeaderComponent: <SheetHeader title="Silk & Ember" detail="1,204 Reviews" />,
    flatListProps: {
      data: reviews(20),
      keyExtractor: ({ id }) => String(id),
      renderItem: ({ item }) => <Text style={styles.review}>{item.text}</Text>,
      onEndReachedThreshold: 0.5,
      onEndReached: () => Modal.update({ flatListProps: { data: reviews(40) } }),
    },
  });

export const Overlays = () => {
  const [response, setResponse] = useState('');
  useEffect(() => () => Snackbar.dismiss(), []);

  const ask = () =>
    Snackbar.show('Change Detected, Restart?', {
      backgroundColor: COLOR.red500,
      duration: 5000,
      confirmText: 'Yes',
      cancelText: 'No',
      onConfirm: () => setResponse('Restarts'),
      onCancel: () => Snackbar.dismiss(),
    });

  return (
    <>
      <Row title="Messages">
        <Button title="Connected" onPress={() => Snackbar.show('Connected', { backgroundColor: COLOR.green500 })} />
        <Button
          title="Expired"
          onPress={() =>
            Snackbar.show('Ticket selection expired, please try again', {
              backgroundColor: COLOR.red500,
              duration: 7000,
            })
          }
        />
        <Button title="Question" onPress={ask} />
        <Button
          title="Long question"
          onPress={() =>
            Snackbar.show('The seats that you have chosen are held for ten more minutes.', {
              confirmText: 'Continue to checkout',
              cancelText: 'Choose other seats',
            })
          }
        />
        <Button
          title="Three"
          onPress={() => ['One', 'Two', 'Three'].forEach((word) => Snackbar.add(word, { duration: 1000 }))}
        />
      </Row>
      <Text>{response}</Text>
      <Row title="Sheets">
        <Button title="Details" onPress={() => showDescription()} />
        <Button title="Long details" onPress={() => showDescription(30)} />
        <Button title="Reviews" onPress={showReviews} />
        <Button
          title="Promotion"
          onPress={() =>
            Modal.show({
              'aria-label': 'Promotion',
              children: <Promotion />,
              HeaderComponent: <SheetHeader />,
              adjustToContentHeight: true,
            })
          }
        />
      </Row>
    </>
  );
};

const styles = StyleSheet.create({
  sheet: { padding: SPACE.lg, gap: SPACE.md },
  review: { padding: SPACE.lg },
});
