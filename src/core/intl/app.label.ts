/** The brand, as titles of product pages show it. */
export const appLabel = { label: { title: 'Ardenza' } };
