import { decodeEntities } from '@/platform/htmlEntities';
import { formatMessage, type Message } from '@/platform/messages';
import type { ErrorRecord, MessageDefinition } from '../types/errors';

type Formatter = (message: Message, values?: Record<string, unknown>) => string;

/** The message with its placeholders filled; as it stands when a value for one is missing. */
export const getFormattedMessage = (
  { id, defaultMessage = '', values }: MessageDefinition,
  formatter: Formatter,
): string => {
  try {
    return formatter({ id, defaultMessage }, values);
  } catch {
    return defaultMessage;
  }
};

export const getRawMessages = (errors: readonly ErrorRecord[] = [], formatter: Formatter): string[] =>
  errors.map(({ messageDef }) => getFormattedMessage(messageDef, formatter));

/** An error in words to show: its placeholders filled, without the markup and entities of the service's names. */
export const errorText = ({ messageDef }: ErrorRecord): string => {
  const defaultMessage = (messageDef.defaultMessage ?? '')
    .replace(/(\s*<br\s*\/?>)+\s*/gi, '\n')
    .replace(/<\/?[a-z][^<>]*>/gi, '');
  return decodeEntities(getFormattedMessage({ ...messageDef, defaultMessage }, formatMessage));
};

/** For a press that got no response. */
export const UNREACHABLE_TEXT = "We can't reach Ardenza right now. Please check your connection and try again.";
