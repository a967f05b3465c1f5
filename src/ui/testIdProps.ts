/**
 * Names a view for tests. Android gets no accessibility label of this kind: on the root of a screen it would make one
 * element of the whole screen, and the texts in it could not be read out.
 */
export const testIdProps = (label: string) => ({ testID: label });
