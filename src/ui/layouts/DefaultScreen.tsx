import { useEffect, useEffectEvent } from 'react';
import type { ScreenProps } from '@/navigation/toolkit';
import type { HeaderProps } from '../header/Header';
import { LayoutStaticHeader, type LayoutStaticHeaderProps } from './LayoutStaticHeader';

type Content = Pick<HeaderProps, 'title' | 'rightIcons'> &
  Pick<LayoutStaticHeaderProps, 'renderBody'> & {
    /** In place of closing the screen. */
    onLeftElementPress?: () => void;
    /** The screen closes when it returns true. */
    onRightElementPress?: () => unknown;
    /** Runs when the screen has gone, whatever closed it. */
    onDismiss?: () => void;
  };

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    Modal: Content;
    PaymentOptions: Content;
  }
}

/** A page that shows what it is opened with. */
export const DefaultScreen = ({ navigation }: ScreenProps<'Modal' | 'PaymentOptions'>) => {
  const { title, rightIcons, renderBody, onLeftElementPress, onRightElementPress, onDismiss } = navigation.params;
  const { goBack } = navigation;

  const dismiss = useEffectEvent(() => onDismiss?.());
  useEffect(() => () => dismiss(), []);

  return (
    <LayoutStaticHeader
      leftIcon="close"
      title={title}
      rightIcons={rightIcons}
      renderBody={renderBody}
      onLeftElementPress={onLeftElementPress ? () => onLeftElementPress() : goBack}
      onRightElementPress={() => {
        if (onRightElementPress?.() === true) goBack();
      }}
    />
  );
};
