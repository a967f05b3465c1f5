import { createIconSet } from '@react-native-vector-icons/common';

const communityFont: number = require('@react-native-vector-icons/material-design-icons/fonts/MaterialDesignIcons.ttf');
const materialFont: number = require('@react-native-vector-icons/material-icons/fonts/MaterialIcons.ttf');

/**
 * The code points of the icons on the first screen. To load the packages' tables, with their 9,000 names, took a tenth of
 * the cold start.
 */
export const firstIcons = {
  MATERIAL: {
    menu: 0xe5d2,
    search: 0xe8b6,
    'local-activity': 0xe53f,
    hotel: 0xe53a,
    terrain: 0xe564,
    explore: 0xe87a,
    'chevron-right': 0xe5cc,
  },
  MATERIAL_COMMUNITY: {
    'home-outline': 0xf06a1,
    shopping: 0xf049a,
    'account-outline': 0xf0013,
  },
};

export const firstGlyphs = {
  MATERIAL: createIconSet(firstIcons.MATERIAL, {
    postScriptName: 'MaterialIcons-Regular',
    fontFileName: 'MaterialIcons.ttf',
    fontSource: materialFont,
  }),
  MATERIAL_COMMUNITY: createIconSet(firstIcons.MATERIAL_COMMUNITY, {
    postScriptName: 'MaterialDesignIcons',
    fontFileName: 'MaterialDesignIcons.ttf',
    fontSource: communityFont,
  }),
};
