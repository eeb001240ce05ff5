import {settings} from '#/settings';
import {createClient} from './createClient';
import {EndpointTable} from './endpoints';

/** The main server. The root screen points it to the server that was chosen on the developer screen. */
export const api = createClient({baseURL: EndpointTable.api, accessKey: settings.apiKey});

/** The posts platform's server. */
export const selvarAPI = createClient({baseURL: EndpointTable.api_selvar, accessKey: settings.selvarApiKey});
