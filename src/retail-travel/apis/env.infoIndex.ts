export { envInfo } from '@/core/environment/envInfo';
