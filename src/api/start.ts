/*
 * Builds the two requests that fetch the app's general data from the main server: the full one for
 * the start and a smaller one for later refreshes. Both send the two currencies every time and
 * append optional values only when they hold something. Both carry the token if a user is signed
 * in.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getNewsLangCodes, getPath, getPushToken} from '#/client/requestParts';
import {getVersion} from '#/platform/device/build';
import {getPlatform} from '#/platform/device/device';
import type {RefreshAnswer, RefreshQuery, StartAnswer, StartQuery} from '#/types/init';

/**
 * An empty currency falls back to USD just like a missing one, so both parameters are always
 * filled.
 */
const currencies = ({globalCurrency, tickerCurrency}: StartQuery) =>
  `globalCurrency=${globalCurrency || 'USD'}&tickerCurrency=${tickerCurrency || 'USD'}`;

/** Those of the values that there are, as the end of a query. */
const present = (values: Record<string, string | number | undefined>) =>
  Object.entries(values)
    .map(([name, value]) => (value ? `&${name}=${value}` : ''))
    .join('');

export async function appStart(query: StartQuery) {
  const {lastAnnouncementId, pinCoinCurrency, pinCoinIds} = query;
  const device = `appPlatform=${getPlatform()}&appVersion=${getVersion()}&pro=true`;
  // Tokens that the device doesn't have yet are left out, and so is an announcement id of 0.
  const more = present({
    deviceToken: getDeviceToken(),
    notificationToken: getPushToken(),
    lastAnnouncementId,
    pinCoinCurrency,
    pinCoinIds,
  });
  return api.get<StartAnswer>(
    `/${getPath('root')}/start/?${device}&${currencies(query)}${getNewsLangCodes()}${more}`,
    await getAuthTokenHeader(),
  );
}

/**
 * Here the device token is a part of the path and not an optional parameter as in appStart.
 */
export async function dataRefresh(query: RefreshQuery) {
  const {lastAnnouncementId, pinCoinCurrency, pinCoinIds, tickerCoinIds} = query;
  const more = present({lastAnnouncementId, pinCoinCurrency, pinCoinIds, tickerCoinIds});
  return api.get<RefreshAnswer>(
    `/${getPath('root')}/refresh-data/${getDeviceToken()}/?${currencies(query)}${more}`,
    await getAuthTokenHeader(),
  );
}
