import type { Shopper } from './shopper';

/** A link, the name of a button, or whatever else has to be done. */
export type Step = string | RegExp | ((phone: Shopper) => unknown);

export const follow = async (phone: Shopper, steps: readonly Step[]) => {
  for (const step of steps) {
    if (typeof step === 'function') await step(phone);
    else if (typeof step === 'string' && step.startsWith('/')) await phone.opens(step);
    else {
      const button = phone.finds('button', step).first();
      await phone.looksAt(button);
      await button.click();
    }
  }
};
