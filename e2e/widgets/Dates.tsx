import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { Button } from '@/ui';
import { DatePickerManager } from '@/ui/dates/datePicker';
import { SearchWidgetSingleDay } from '@/ui/dates/SearchWidgetSingleDay';

export const Dates = () => (
  <>
    <View style={styles.wide}>
      <SearchWidgetSingleDay />
    </View>
    <Button title="Days" onPress={() => DatePickerManager.show({ productType: 'SHOW' })} />
    <Button title="Nights and rooms" onPress={() => DatePickerManager.show({ productType: 'HOTEL' })} />
  </>
);

const styles = StyleSheet.create({
  wide: { marginHorizontal: -SPACE.lg },
});
