import { enableChannels, enabledChannels, isChannelEnabled, printOn } from './channels';
import { withoutSecrets } from './secrets';

type Paint = (text: string) => string;

const paint =
  (code: number, end = 39): Paint =>
  (text) =>
    `\u001b[${code}m${text}\u001b[${end}m`;

const RAINBOW = [31, 33, 32, 34, 35].map((code) => paint(code));

const PAINTS: Readonly<Record<string, Paint>> = {
  red: paint(31),
  green: paint(32),
  yellow: paint(33),
  blue: paint(34),
  magenta: paint(35),
  cyan: paint(36),
  white: paint(37),
  grey: paint(90),
  bgRed: paint(41, 49),
  rainbow: (text) => Array.from(text, (letter, i) => RAINBOW[i % RAINBOW.length]?.(letter)).join(''),
};

const levelColors = {
  silly: 'rainbow',
  log: 'green',
  info: 'green',
  debug: 'blue',
  warn: 'yellow',
  error: 'red',
  fatal: 'bgRed',
};
type Level = keyof typeof levelColors;

const theme: Record<string, string> = {
  ...levelColors,
  input: 'grey',
  verbose: 'cyan',
  prompt: 'grey',
  data: 'grey',
  help: 'cyan',
};

/** Colours a text, by the name of a colour or of a level. */
export const colors = (name: string, text: string): string => (PAINTS[theme[name] ?? name] ?? String)(text);

const addedLevels: string[] = [];

export interface LogMethod {
  (...values: unknown[]): void;
  enabled: () => boolean;
}

/** One method for each level, silent until a developer enables its output channel by pattern, as in "orbel:error:*". */
export class Logger implements Readonly<Record<Level, LogMethod>> {
  /** The name in square brackets. */
  readonly namespace: string;
  readonly silly: LogMethod;
  readonly log: LogMethod;
  readonly info: LogMethod;
  readonly debug: LogMethod;
  readonly warn: LogMethod;
  readonly error: LogMethod;
  readonly fatal: LogMethod;

  constructor(name = '+') {
    this.namespace = `[${name}]`;
    this.silly = this.method('silly');
    this.log = this.method('log');
    this.info = this.method('info');
    this.debug = this.method('debug');
    this.warn = this.method('warn');
    this.error = this.method('error');
    this.fatal = this.method('fatal');
    Object.assign(this, Object.fromEntries(addedLevels.map((level) => [level, this.method(level)])));
  }

  /** Replaces the enabled channels by those of a pattern. Calling the result brings the earlier ones back, if any. */
  static tempEnable(pattern: string): () => void {
    const before = enabledChannels();
    enableChannels(pattern);
    return () => {
      if (before) enableChannels(before);
    };
  }

  /** Loggers made from now on have the level too. */
  static addLevel(name: string, color = levelColors.log): void {
    if (!name || name in levelColors || addedLevels.includes(name)) return;
    addedLevels.push(name);
    theme[name] = color;
  }

  /** The name of the output channel of a level. */
  getLoggerPattern(level: string): string {
    return `orbel:${level.toLowerCase()}:${this.namespace}`;
  }

  createSubLogger(name = '<sub>'): Logger {
    return new Logger(`${this.namespace.slice(1)}[${name}`);
  }

  /** Shows all levels of this logger and nothing else, until the function that it returns is called. */
  enable(): () => void {
    return Logger.tempEnable(this.getLoggerPattern('*').replace(/[\^$\\.+?()[\]{}|]/g, '\\$&'));
  }

  private method(level: string): LogMethod {
    const channel = this.getLoggerPattern(level);
    const enabled = () => isChannelEnabled(channel);
    const print = (...values: unknown[]) => {
      if (enabled()) printOn(channel, values.map(shown));
    };

    const shown = (value: unknown) => {
      const safe = withoutSecrets(value);
      return typeof safe === 'string' ? colors(level, safe) : safe;
    };
    return Object.assign(print, { enabled });
  }
}

/** Name a logger after the package, the folder and the file, joined with dots. */
export const createLogger = (name?: string): Logger => new Logger(name);
