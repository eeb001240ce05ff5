import type {UserService} from '#/types/user';

/** The fields of the form; a price is kept as it can be typed: without a zero before its point. */
export type ServiceFields = {name: string; price: string; description: string};

export const fieldsOf = (service?: Partial<UserService> | null): ServiceFields => ({
  name: service?.name ?? '',
  price: service?.price ? String(service.price).replace(/^0/, '') : '',
  description: service?.description ?? '',
});

export const allEmpty = (fields: ServiceFields) => !Object.values(fields).some(Boolean);
export const allFilled = (fields: ServiceFields) => Object.values(fields).every(Boolean);

/** Whether a price may be typed so: it may begin with its point, but not with a zero. */
export const isPriceText = (text: string) => /^(?!0)[\d+.,]*$/.test(text);

const HIGHEST = 1_000_000_000;

/** The price in dollars, or none when the text is no price. */
export function priceOf(text: string) {
  const price = Number(text.replace(',', '.'));
  return text && price <= HIGHEST ? price : null;
}

/** What is saved: nothing in the place of a service that was cleared, and null when the form breaks a rule. */
export function serviceOf(fields: ServiceFields): UserService | Record<string, never> | null {
  if (allEmpty(fields)) return {};
  const {name, description} = fields;
  const price = priceOf(fields.price);
  return price === null || name.length < 3 || description.length < 15 ? null : {name, price, description};
}
