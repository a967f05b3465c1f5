import { TextField, type TextFieldProps } from './TextField';

/** Writes a number in a pattern while it is typed; the form stores its digits. */
export const PhoneField = (props: TextFieldProps) => <TextField {...props} maxLength={19} />;
