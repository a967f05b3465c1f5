// In a browser the library's gestures work without it, and the first screen without the library.
export { View as GestureRoot } from 'react-native';
