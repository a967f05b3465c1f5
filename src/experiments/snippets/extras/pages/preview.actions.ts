import { createAction } from '@/core/actionKit';
import { NEW_PREVIEW, TOGGLE_PREVIEW } from './preview.constants';

export const togglePreview = createAction(TOGGLE_PREVIEW, (payload: string) => payload);

export const newPreview = createAction(NEW_PREVIEW, (payload: unknown) => payload);
