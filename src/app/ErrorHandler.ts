import { createLogger } from '@/core/logger/logger';

const logger = createLogger('orbel-app-adnz-native.ErrorHandler');

/** Takes over what the platform would print on its error console. */
export function ErrorHandler(...args: unknown[]): void {
  logger.log(...args);
}
