import type { AppState } from '@/core/store/state';

export const actionCount = (state?: Partial<Pick<AppState, 'actionCount'>>): number => state?.actionCount ?? 0;
