/** "gluten-free", "Gluten free" and "GLUTEN_FREE" are one diet. Allergens are compared so, too. */
export const dietKey = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');
