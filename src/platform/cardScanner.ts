import { nativePart } from './nativePart';

interface ScanOptions {
  hideLogo: boolean;
  suppressConfirmation: boolean;
  suppressManualEntry: boolean;
  scanExpiry: boolean;
  requireExpiry: boolean;
  requireCardholderName: boolean;
  guideColor: string;
}

/** Months count from 1, years have four digits. */
export interface ScannedCard {
  readonly cardNumber?: string;
  readonly cvv?: string;
  readonly expiryMonth?: number;
  readonly expiryYear?: number;
}

export interface CardScanner {
  canReadCards(): boolean;
  preload(): void;
  /** Rejects when the shopper cancels. */
  scan(options: ScanOptions): Promise<ScannedCard>;
}

/** Reads a credit card with the camera, where the build has that part. */
export const cardScanner = nativePart<CardScanner>('CardScanner');
