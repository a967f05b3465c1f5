export type { ProductDetailsQuery } from '@/retail-travel/apis/types';
