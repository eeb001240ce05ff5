import {randomUUID} from 'expo-crypto';

/** A new identifier that no other record has. */
export const generateUID = (): string => randomUUID();
