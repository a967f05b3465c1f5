/** All switches. */
export * from '@/core/uiSlices/simpleToggle.selectors';
export * from '../extras/simpleToggle.selectors';
