/** How many things were chosen, as the reports tell it. */
export const amountWord = (count: number) => (count > 1 ? 'multiple' : count ? 'one' : 'none');
