import { FontAwesome } from '@react-native-vector-icons/fontawesome';
import { Foundation } from '@react-native-vector-icons/foundation';
import { MaterialDesignIcons } from '@react-native-vector-icons/material-design-icons';
import { MaterialIcons } from '@react-native-vector-icons/material-icons';
import { Octicons } from '@react-native-vector-icons/octicons';
import type { Glyphs } from './icons';

/** The five icon fonts, each with its table of names once it is asked for. A name that a font lacks renders a question mark. */
export const glyphs = {
  get MATERIAL() {
    return MaterialIcons;
  },
  get MATERIAL_COMMUNITY() {
    return MaterialDesignIcons;
  },
  get AWESOME() {
    return FontAwesome;
  },
  get FOUNDATION() {
    return Foundation;
  },
  get OCTICON() {
    return Octicons;
  },
} as unknown as Glyphs;
