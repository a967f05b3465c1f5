import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Hosts } from '@/app/Hosts';
import type { ProductType } from '@/core/config/productTypes';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { openShop } from '@/testing/openShop';
import { SearchListHeader } from './SearchListHeader';

const dates = 'Tue, Mar 5, 2030 to Fri, Mar 8, 2030';

test.each<[ProductType, string, number, string]>([
  ['SHOW', '3/8/2030', 2, dates],
  ['HOTEL', '3/8/2030', 1, `${dates}1 Room`],
  ['HOTEL', '3/8/2030', 2, `${dates}2 Rooms`],
  ['HOTEL', '', 2, ''],
])(
  'under the toolbar, a search of type %s that ends on "%s", for %i, reads "%s"',
  async (productType, endDate, newCount, expected) => {
    const shop = await openShop();
    shop.dispatch(overwriteFormValues(searchWidgetForm(productType), { startDate: '3/5/2030', endDate }));
    shop.dispatch(changeQuantity({ id: 'hotelSearchWidget', newCount }));
    render(
      <Hosts store={shop}>
        <View testID="header">
          <SearchListHeader productType={productType} />
        </View>
      </Hosts>,
    );
    expect(screen.getByTestId('header')).toHaveTextContent(expected);
  },
);
