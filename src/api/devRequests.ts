import {api} from '#/client/clients';
import {getPath} from '#/client/requestParts';
import type {ProtectionTest} from '#/types/api';

/** The developer's test: does the server accept how this device signs? */
export const protRequest = () => api.get<ProtectionTest>(`/${getPath('prot')}/`);
