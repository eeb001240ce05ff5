/** Whether the author chooses which subscribers read a post of this type. */
export const hasLevel = (postType: number) => postType === 2 || postType === 3;

/** Whether a post of this type can be bought alone. */
export const hasPrice = (postType: number) => postType === 3 || postType === 4;

/** Whether this may stand in the field of a price: nothing yet, or digits with their signs. */
export const isPrice = (text: string) => /^(?!0)[\d.,+]*$/.test(text);
