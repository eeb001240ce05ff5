import {call, put, select} from 'typed-redux-saga';
import {
  getCoinChart,
  getCoinExchangeStats,
  getCoinInfo,
  getCoinsGlobal,
  getCoinsList,
  getCurrencies,
  onGoToExchange,
  searchCoins,
} from '#/api/coins';
import * as actions from '#/store/slices/coins';
import * as picker from '#/store/slices/portfolio';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {withCoins, withNewerCoins, withPage} from './coinPages';

type Request<Creator extends (...args: any[]) => unknown> = ReturnType<Creator>;

const market = ({coins}: RootState) => coins;
const picked = ({portfolio}: RootState) => portfolio;

// Lists are read after the answer: other pages may have arrived meanwhile.

export function* coinsList({list_data}: Request<typeof actions.coinsListRequestAction>) {
  const answer = yield* call(getCoinsList, list_data);
  if (!answer.ok) {
    yield* put(actions.coinsListErrorAction());
    return;
  }
  const {coins_list_payload} = yield* select(market);
  yield* put(actions.coinsListSuccessAction(withPage(coins_list_payload, answer.data, list_data.page)));
}

export function* coinsInfo({info_data}: Request<typeof actions.coinsInfoRequestAction>) {
  const answer = yield* call(getCoinInfo, info_data);
  if (!answer.ok) {
    yield* put(actions.coinsInfoErrorAction());
    return;
  }
  const {coins_list_payload, info_payload} = yield* select(market);
  const list = withNewerCoins(coins_list_payload, answer.data);
  if (list !== coins_list_payload) yield* put(actions.coinsListSuccessAction(list));
  yield* put(actions.coinsInfoSuccessAction(withCoins(info_payload, answer.data)));
}

export function* coinsGlobal({global_data}: Request<typeof actions.coinsGlobalRequestAction>) {
  const answer = yield* call(getCoinsGlobal, global_data);
  yield* put(answer.ok ? actions.coinsGlobalSuccessAction(answer.data) : actions.coinsGlobalErrorAction());
}

export function* coinsCurrencies({currencies_data}: Request<typeof actions.coinsCurrenciesRequestAction>) {
  const answer = yield* call(getCurrencies, currencies_data);
  yield* put(
    answer.ok ? actions.coinsCurrenciesSuccessAction(answer.data) : actions.coinsCurrenciesErrorAction(),
  );
}

export function* coinsSearch({search_data}: Request<typeof actions.coinsSearchRequestAction>) {
  const answer = yield* call(searchCoins, search_data);
  yield* put(answer.ok ? actions.coinsSearchSuccessAction(answer.data) : actions.coinsSearchErrorAction());
}

// Charts and exchange prices go to files. One that can't be written ends in the error action, like any other fault.

export function* coinsChart({chart_data}: Request<typeof actions.coinsChartRequestAction>) {
  const answer = yield* call(getCoinChart, chart_data);
  if (!answer.ok) {
    yield* put(actions.coinsChartErrorAction());
    return;
  }
  yield* call(utils.cacheChart, {...chart_data, values: answer.data.values});
  yield* put(actions.coinsChartSuccessAction({}));
}

export function* coinsExchangePrices({
  exchange_data,
}: Request<typeof actions.coinsExchangePricesRequestAction>) {
  const answer = yield* call(getCoinExchangeStats, exchange_data);
  if (!answer.ok) {
    yield* put(actions.coinsExchangePricesErrorAction());
    return;
  }
  yield* call(utils.cacheExchanges, {...exchange_data, values: answer.data});
  yield* put(actions.coinsExchangePricesSuccessAction({}));
}

export function* coinsExchangeClick({
  exchange_click_data,
}: Request<typeof actions.coinsExchangeClickRequestAction>) {
  const answer = yield* call(onGoToExchange, exchange_click_data);
  yield* put(answer.ok ? actions.coinsExchangeClickSuccessAction() : actions.coinsExchangeClickErrorAction());
}

export function* folioCoinsList({folio_list_data}: Request<typeof picker.folioCoinsListRequestAction>) {
  const answer = yield* call(getCoinsList, folio_list_data);
  if (!answer.ok) {
    yield* put(picker.folioCoinsListErrorAction());
    return;
  }
  const {folio_coins_list_payload} = yield* select(picked);
  yield* put(
    picker.folioCoinsListSuccessAction(withPage(folio_coins_list_payload, answer.data, folio_list_data.page)),
  );
}

export function* folioCoinsInfo({info_data}: Request<typeof picker.folioCoinsInfoRequestAction>) {
  const answer = yield* call(getCoinInfo, info_data);
  if (!answer.ok) {
    yield* put(picker.folioCoinsInfoErrorAction());
    return;
  }
  const {info_payload} = yield* select(picked);
  yield* put(picker.folioCoinsInfoSuccessAction(withCoins(info_payload, answer.data)));
}
