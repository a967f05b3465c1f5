/** The published Material Design palette. */
// prettier-ignore
export const materialColors = {
  white: '#ffffff', black: '#000000', transparent: 'transparent',
  red50: '#ffebee', red100: '#ffcdd2', red200: '#ef9a9a', red300: '#e57373', red400: '#ef5350', red500: '#f44336', red600: '#e53935', red700: '#d32f2f', red800: '#c62828', red900: '#b71c1c',
  pink50: '#fce4ec', pink100: '#f8bbd0', pink200: '#f48fb1', pink300: '#f06292', pink400: '#ec407a', pink500: '#e91e63', pink600: '#d81b60', pink700: '#c2185b', pink800: '#ad1457', pink900: '#880e4f',
  purple50: '#f3e5f5', purple100: '#e1bee7', purple200: '#ce93d8', purple300: '#ba68c8', purple400: '#ab47bc', purple500: '#9c27b0', purple600: '#8e24aa', purple700: '#7b1fa2', purple800: '#6a1b9a', purple900: '#4a148c',
  deepPurple50: '#ede7f6', deepPurple100: '#d1c4e9', deepPurple200: '#b39ddb', deepPurple300: '#9575cd', deepPurple400: '#7e57c2', deepPurple500: '#673ab7', deepPurple600: '#5e35b1', deepPurple700: '#512da8', deepPurple800: '#4527a0', deepPurple900: '#311b92',
  indigo50: '#e8eaf6', indigo100: '#c5cae9', indigo200: '#9fa8da', indigo300: '#7986cb', indigo400: '#5c6bc0', indigo500: '#3f51b5', indigo600: '#3949ab', indigo700: '#303f9f', indigo800: '#283593', indigo900: '#1a237e',
  blue50: '#e3f2fd', blue100: '#bbdefb', blue200: '#90caf9', blue300: '#64b5f6', blue400: '#42a5f5', blue500: '#2196f3', blue600: '#1e88e5', blue700: '#1976d2', blue800: '#1565c0', blue900: '#0d47a1',
  lightBlue50: '#e1f5fe', lightBlue100: '#b3e5fc', lightBlue200: '#81d4fa', lightBlue300: '#4fc3f7', lightBlue400: '#29b6f6', lightBlue500: '#03a9f4', lightBlue600: '#039be5', lightBlue700: '#0288d1', lightBlue800: '#0277bd', lightBlue900: '#01579b',
  cyan50: '#e0f7fa', cyan100: '#b2ebf2', cyan200: '#80deea', cyan300: '#4dd0e1', cyan400: '#26c6da', cyan500: '#00bcd4', cyan600: '#00acc1', cyan700: '#0097a7', cyan800: '#00838f', cyan900: '#006064',
  teal50: '#e0f2f1', teal100: '#b2dfdb', teal200: '#80cbc4', teal300: '#4db6ac', teal400: '#26a69a', teal500: '#009688', teal600: '#00897b', teal700: '#00796b', teal800: '#00695c', teal900: '#004d40',
  green50: '#e8f5e9', green100: '#c8e6c9', green200: '#a5d6a7', green300: '#81c784', green400: '#66bb6a', green500: '#4caf50', green600: '#43a047', green700: '#388e3c', green800: '#2e7d32', green900: '#1b5e20',
  lightGreen50: '#f1f8e9', lightGreen100: '#dcedc8', lightGreen200: '#c5e1a5', lightGreen300: '#aed581', lightGreen400: '#9ccc65', lightGreen500: '#8bc34a', lightGreen600: '#7cb342', lightGreen700: '#689f38', lightGreen800: '#558b2f', lightGreen900: '#33691e',
  lime50: '#f9fbe7', lime100: '#f0f4c3', lime200: '#e6ee9c', lime300: '#dce775', lime400: '#d4e157', lime500: '#cddc39', lime600: '#c0ca33', lime700: '#afb42b', lime800: '#9e9d24', lime900: '#827717',
  yellow50: '#fffde7', yellow100: '#fff9c4', yellow200: '#fff59d', yellow300: '#fff176', yellow400: '#ffee58', yellow500: '#ffeb3b', yellow600: '#fdd835', yellow700: '#fbc02d', yellow800: '#f9a825', yellow900: '#f57f17',
  amber50: '#fff8e1', amber100: '#ffecb3', amber200: '#ffe082', amber300: '#ffd54f', amber400: '#ffca28', amber500: '#ffc107', amber600: '#ffb300', amber700: '#ffa000', amber800: '#ff8f00', amber900: '#ff6f00',
  orange50: '#fff3e0', orange100: '#ffe0b2', orange200: '#ffcc80', orange300: '#ffb74d', orange400: '#ffa726', orange500: '#ff9800', orange600: '#fb8c00', orange700: '#f57c00', orange800: '#ef6c00', orange900: '#e65100',
  deepOrange50: '#fbe9e7', deepOrange100: '#ffccbc', deepOrange200: '#ffab91', deepOrange300: '#ff8a65', deepOrange400: '#ff7043', deepOrange500: '#ff5722', deepOrange600: '#f4511e', deepOrange700: '#e64a19', deepOrange800: '#d84315', deepOrange900: '#bf360c',
  brown50: '#efebe9', brown100: '#d7ccc8', brown200: '#bcaaa4', brown300: '#a1887f', brown400: '#8d6e63', brown500: '#795548', brown600: '#6d4c41', brown700: '#5d4037', brown800: '#4e342e', brown900: '#3e2723',
  grey50: '#fafafa', grey100: '#f5f5f5', grey200: '#eeeeee', grey300: '#e0e0e0', grey400: '#bdbdbd', grey500: '#9e9e9e', grey600: '#757575', grey700: '#616161', grey800: '#424242', grey900: '#212121',
  blueGrey50: '#eceff1', blueGrey100: '#cfd8dc', blueGrey200: '#b0bec5', blueGrey300: '#90a4ae', blueGrey400: '#78909c', blueGrey500: '#607d8b', blueGrey600: '#546e7a', blueGrey700: '#455a64', blueGrey800: '#37474f', blueGrey900: '#263238',
} as const;
