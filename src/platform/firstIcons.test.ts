import communityIcons from '@react-native-vector-icons/material-design-icons/glyphmaps/MaterialDesignIcons.json';
import materialIcons from '@react-native-vector-icons/material-icons/glyphmaps/MaterialIcons.json';
import { firstIcons } from './firstIcons';

test('the icons of the first screen are those of the fonts', () => {
  expect(materialIcons).toMatchObject(firstIcons.MATERIAL);
  expect(communityIcons).toMatchObject(firstIcons.MATERIAL_COMMUNITY);
});
