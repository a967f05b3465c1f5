import type { NewProfile } from '@/api/dromethApi';
import type { FormValues } from '@/core/forms/forms.constants';
import { fieldText, typedText } from '@/core/forms/forms.selectors';

/** A new account. Shoppers sign in with their e-mail address. */
export interface Registration {
  username: string;
  password: string;
  profile: NewProfile;
}

/** From a form that asks for a name, an e-mail address and a password; nothing until all of them are there. */
export const registrationFromForm = (values: FormValues): Registration | undefined => {
  const [firstName, lastName, email] = ['firstName', 'lastName', 'email'].map((key) => typedText(values, key));
  const password = fieldText(values, 'password');
  if (!firstName || !lastName || !email || !password) return undefined;
  return { username: email, password, profile: newProfile({ firstName, lastName, email }) };
};

export const newProfile = ({
  firstName,
  lastName,
  email,
  phone,
}: {
  firstName?: string;
  lastName?: string;
  email: string;
  phone?: string;
}): NewProfile => ({
  '@FirstName': firstName,
  '@LastName': lastName,
  EmailAddresses: { EmailAddress: { '@Type': 'USERNAME', '@EmailAddress': email } },
  ...(phone && { PhoneNumbers: { PhoneNumber: { '@Type': 'PHONE', '@PhoneNumber': phone } } }),
});
