import { CONFIG_APP_ROOT, getConfig } from './app.config';
import { defaultSearchDates } from './productTypeConfig.readers';

export { CONFIG_APP_ROOT, defaultSearchDates, getConfig };
