/** The gift cards on sale. Scripts of experiments get exactly what is exported here. */
export { getGiftCards } from '@/api/dromethApi';
