/** What forms are made of. Inside this folder, import from the files themselves. */
export { FieldManifold } from './FieldManifold';
export { type CardType, cardTypeOf, CreditCardField, type CreditCardFieldProps } from './fields/CreditCardField';
export { Dropdown, type DropdownOption, type DropdownProps } from './fields/Dropdown';
export { TextField, type TextFieldProps } from './fields/TextField';
export { Form } from './Form';
export { makeValidators } from './validators';
/** For inputs of a screen's own that are not made of those above. */
export { useFormBinding } from './FieldManifold';
export type { FieldEvent, FieldInput, FieldProps, Validate } from './fieldProps';
