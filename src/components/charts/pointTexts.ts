import dayjs from 'dayjs';
import {utils} from '#/utils';

// What a tooltip says about a point.

export const pointDate = ({timestamp}: {timestamp: number}) => dayjs.unix(timestamp).format('DD.MM.YY HH:mm');

export const pointValue = (value: number, currencySymbol: string) =>
  utils.money(currencySymbol, String(utils.formatNumber({n: value})));
