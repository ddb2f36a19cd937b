/*
 * Offers the stores to React components, even without a provider above them.
 */
import { createContext } from 'react';
import { stores } from './stores';

export const storesContext = createContext(stores);

export const StoresProvider = storesContext.Provider;
