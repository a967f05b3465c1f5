export type { ProductDetailsQuery } from '@/api/types/searches';
