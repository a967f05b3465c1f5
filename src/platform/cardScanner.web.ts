import { buildConfig } from './buildConfig';
import type { CardScanner, ScannedCard } from './cardScanner';
import { standIn } from './standIn';

export const cardScanner: CardScanner | undefined =
  buildConfig.ENV === 'production'
    ? undefined
    : {
        canReadCards: () => true,
        preload() {},
        scan: () =>
          standIn<ScannedCard>('Scan card', [
            {
              text: 'Visa',
              value: {
                cardNumber: '4111111111111111',
                cvv: '123',
                expiryMonth: 1,
                expiryYear: new Date().getFullYear() + 2,
              },
            },
            { text: 'Number only', value: { cardNumber: '378282246310005' } },
            { text: 'Cancel', error: new Error('Cancelled') },
          ]),
      };
