import { createContext } from 'react';

/** The slug of the course whose tabs these are. */
export const SingleSeriesContext = createContext('');
