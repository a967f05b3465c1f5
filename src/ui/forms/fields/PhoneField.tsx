import { TextField, type TextFieldProps } from './TextField';

/** Writes a number in a pattern while it is typed; the form stores its digits. */
export const PhoneField = ({ defaultValue, ...props }: TextFieldProps) => (
  <TextField {...props} defaultValue={typeof defaultValue === 'string' ? withoutExtension(defaultValue) : undefined} />
);

/** Its digits would count as the number's own. */
const withoutExtension = (phone: string) => phone.replace(/[a-z].*/i, '');
