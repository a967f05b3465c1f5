/** What forms are made of. Inside this folder, import from the files themselves. */
export { Form } from './Form';
export { FieldManifold } from './FieldManifold';
export { TextField } from './fields/TextField';
export { Dropdown } from './fields/Dropdown';
export { CreditCardField } from './fields/CreditCardField';
export { makeValidators } from './validators';
