/** What forms are made of. Inside this folder, import from the files themselves. */
export { Form } from './Form';
export { FieldManifold } from './FieldManifold';
export { TextField, type TextFieldProps } from './fields/TextField';
export { Dropdown, type DropdownOption, type DropdownProps } from './fields/Dropdown';
export { CreditCardField, type CardType, type CreditCardFieldProps } from './fields/CreditCardField';
export { makeValidators } from './validators';
/** For inputs of a screen's own that are not made of those above. */
export { useFormBinding } from './FieldManifold';
export type { FieldEvent, FieldInput, FieldProps, Validate } from './fieldProps';
