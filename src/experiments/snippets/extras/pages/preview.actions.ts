import { createAction } from '@/core/actionKit';
import { NEW_PREVIEW, TOGGLE_PREVIEW } from './preview.constants';

export const togglePreview = createAction(TOGGLE_PREVIEW, (key: string) => key);

export const newPreview = createAction(NEW_PREVIEW, (payload: unknown) => payload);
