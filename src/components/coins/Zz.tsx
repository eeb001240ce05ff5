/*
 * Returns the USD sign followed by the EUR sign, both looked up on each call.
 */
import {utils} from '#/utils';
export function Zz() {
  const sign = utils.getCurrencySign('USD');
  const press = () => utils.getCurrencySign('EUR');
  return sign + press();
}
