/** All switches. */
export * from '../extras/pages/simpleToggle.selectors';
export * from '@/core/uiSlices/simpleToggle.selectors';
