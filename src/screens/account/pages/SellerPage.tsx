import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { networkUrl } from '@/core/fetch';
import { mobileWebHost } from '@/core/settings';
import { useIsInFront } from '@/navigation/toolkit';
import { onBackPress } from '@/platform/backButton';
import { useInsets } from '@/platform/safeArea';
import { WebPage } from '@/platform/views/WebPage';
import { FailedPage, Indicator, Surface } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { useElapsed } from '@/ui/useElapsed';

interface Page {
  title: string;
  /** On the seller's web site for phones. */
  path: string;
  /** The page goes as soon as the shopper goes back, not when the screen has slid away. */
  goesFirst?: boolean;
}

/** Makes a screen that shows a page of the seller's web site. */
const sellerPage = ({ title, path, goesFirst = false }: Page) =>
  function SellerPage() {
    const isInFront = useIsInFront();
    const { bottom } = useInsets();
    const { width } = useWindowDimensions();
    const [isShown, setShown] = useState(true);
    const [attempt, setAttempt] = useState(1);
    const [loadedAttempt, setLoadedAttempt] = useState(0);
    const takesLong = useElapsed(300, loadedAttempt !== attempt);
    const hide = () => {
      if (goesFirst) setShown(false);
    };

    // The cart can lie over this screen: then it is not the page that is left.
    useEffect(() => (isInFront ? onBackPress(hide) : undefined), [isInFront]);

    return (
      <LayoutStaticHeader title={title} onBack={hide}>
        {isShown && (
          <WebPage
            key={attempt}
            uri={networkUrl(`https://${mobileWebHost}${path}`)}
            title={title}
            script={fitToPhone(width)}
            failure={
              <Surface style={{ flex: 1 }}>
                <FailedPage
                  icon="cloud-off"
                  title="This page did not load."
                  text="Please check your connection."
                  onRetry={() => setAttempt(attempt + 1)}
                />
              </Surface>
            }
            onLoadEnd={() => setLoadedAttempt(attempt)}
            style={{ flex: 1, marginBottom: bottom }}
          />
        )}
        <Indicator shouldDisplay={takesLong} containerStyle={{ pointerEvents: 'none' }} />
      </LayoutStaticHeader>
    );
  };

export const PrivacyPolicy = sellerPage({
  title: 'Privacy Policy',
  path: '/incl/q12003/pop_head_privacysecurity.html',
  goesFirst: true,
});

export const TermsOfService = sellerPage({
  title: 'Terms of Use',
  path: '/incl/q12003/termsofuse.html',
  goesFirst: true,
});

export const CovidTermsScreen = sellerPage({ title: 'COVID-19 Terms', path: '/incl/q12003/covid19terms.html' });

/** The seller's pages are made for a window of their own, with margins and a width that a phone has no room for. */
const fitToPhone = (width: number): string => `
  var style = document.createElement('style');
  style.textContent =
    '* { margin: 0; padding: 0; }' +
    'html, body { width: ${width}px !important; min-width: ${width}px !important; max-width: ${width}px !important; }' +
    '.content { padding: 0.6rem; max-width: ${width}px; overflow: hidden; }';
  var addMeta = function (name, content) {
    var meta = document.createElement('meta');
    meta.name = name;
    meta.content = content;
    document.head.appendChild(meta);
  };
  addMeta('viewport', 'width=device-width, initial-scale=1.0, user-scalable=no');
  addMeta('apple-mobile-web-app-capable', 'yes');
  document.head.appendChild(style);
  setTimeout(function () { window.scrollTo(0, 0); }, 250);
  true;
`;
