/** Dates: the one type, the city's time, and every form in which a date is written or read. */
export * from './cityTime';
export {
  deconstructCivilianTime,
  formatTime,
  militaryTimeToCivilian,
  printMilitaryTime,
  strMinutesToHours,
} from './civilianTime';
export * from './days';
export * from './formatting';
export { OrbelDate } from './OrbelDate';
export { OrbelInterval } from './OrbelInterval';
export { LONG_DAY_NAMES, LONG_MONTH_NAMES, MILLIS_IN, SHORT_DAY_NAMES, SHORT_MONTH_NAMES } from '@/core/util/time';
