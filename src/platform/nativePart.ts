import { requireOptionalNativeModule } from 'expo';

/** A part of the app's own native code, where this build has it. */
export const nativePart = <Part extends object>(name: string): Part | undefined =>
  requireOptionalNativeModule<Part>(name) ?? undefined;
