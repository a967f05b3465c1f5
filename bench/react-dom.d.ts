declare module 'react-dom' {
  export function flushSync(run: () => void): void;
}
