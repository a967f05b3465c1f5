import { textIfGiven } from '@/analytics/fields';
import { CookieJar } from '@/core/environment/cookies';
import { pageLocation } from '@/core/environment/pageLocation';
import { fetch } from '@/core/fetch';
import { createLogger } from '@/core/logger/logger';
import { timeout } from '@/core/util/timing';
import { getDataLayer } from '../reports/dataLayer';

const logger = createLogger('orbel-app-mobile.analyticsUtils');

const cookies = new CookieJar();

export const getCookie = (name: string): string | undefined => {
  const text = textIfGiven(cookies.get(name));
  return text && decodeURIComponent(text.replaceAll('+', ' '));
};

interface WidgetData {
  readonly type?: string;
  readonly data: Readonly<Record<string, unknown>>;
}

const marked = /DromTagData\.push\(\{Drometh_(.+?)_[0-9]*:(\{.+?})\}\);\}\)\(window\);/;

/** What a page of the web site says of itself, in a script that it carries. */
export const getFedWidgetData = <Fallback = void>(
  url: string,
  onTimeout?: () => Fallback,
): Promise<WidgetData | Fallback | undefined> => timeout(readWidget(url), 4000, onTimeout);

const readWidget = async (url: string): Promise<WidgetData> => {
  const [, type, data] = marked.exec(await (await fetch(url)).text()) ?? [];
  if (!data) throw new Error(`There is no widget data in ${url}`);
  return { type, data: JSON.parse(data) };
};

/** Brings what the web site knows of the visitor into the data layer. */
export const refreshGaInfo = async (): Promise<void> => {
  const widget = await getFedWidgetData(`${pageLocation.origin}/mb/app/gaInfo`);
  if (!widget) return logger.error('Timed out while trying to refresh gaInfo');
  const { emailId, emha, loggedIn, subscriber, subscriberId, universalUserId } = widget.data;
  const layer = Object.assign(getDataLayer(), {
    visitor_email_id: emailId ?? '',
    visitor_emha: emha ?? '',
    visitor_logged_in: loggedIn ?? '',
    visitor_id: getCookie('LIFETIME_VISITOR_ID'),
    visitor_isSubscriber: subscriber ?? '',
    visitor_et_subid: subscriberId ?? '',
    visitor_uu_id: universalUserId ?? getCookie('uu_id') ?? '',
    visitor_session_id: getCookie('JSESSIONID') ?? getCookie('rootJSESSIONID'),
  });
  logger.info('Refreshed gaInfo -- data layer: ', { ...layer });
};
