import { api, type Client } from '@kelvo/core/Api';
import { createContext } from 'react';

/** The API client that questionnaires use. */
export const APIContext = createContext<Client>(api);
