import {getLangForApi} from '#/client/requestParts';

/** Where every path of the posts platform begins. */
const getSelvarPath = () => `api/v1/${getLangForApi()}/`;

export const selvarUrl = (path: string) => `/${getSelvarPath()}${path}`;
