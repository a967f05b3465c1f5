import { createConstants } from '@/core/actionKit';

export const { CURRENT_ROUTE_CHANGED } = createConstants('CURRENT_ROUTE_CHANGED');
