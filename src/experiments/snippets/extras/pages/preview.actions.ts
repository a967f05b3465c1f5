import { createAction } from '@/core/actionKit';
import { NEW_PREVIEW, TOGGLE_PREVIEW } from './preview.constants';

export const togglePreview = createAction<string>(TOGGLE_PREVIEW);

export const newPreview = createAction<unknown>(NEW_PREVIEW);
