import { api, type Client } from '@kelvo/core/Api';
import { createContext } from 'react';

/** Through whom questionnaires speak with their server. */
export const APIContext = createContext<Client>(api);
