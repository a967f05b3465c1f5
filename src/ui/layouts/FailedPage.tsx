import { MainButton } from '../pressables/MainButton';
import { EmptyPage } from './EmptyPage';

interface FailedPageProps {
  icon?: string;
  title?: string;
  /** One sentence: what is missing, or what to do about it. */
  text: string;
  onRetry: () => unknown;
}

/** Fills a page, or what is left of it, where something did not load. */
export const FailedPage = ({
  icon = 'error-outline',
  title = 'Something Went Wrong',
  text,
  onRetry,
}: FailedPageProps) => (
  <EmptyPage icon={icon} title={title} text={text}>
    <MainButton title="Try Again" onPress={onRetry} />
  </EmptyPage>
);
