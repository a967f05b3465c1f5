/** All switches. */
export * from '@/core/uiSlices/simpleToggle.selectors';
export * from '../extras/pages/simpleToggle.selectors';
