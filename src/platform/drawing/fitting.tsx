import type {ReactNode} from 'react';

export type FittingProps = {
  children: ReactNode;
  /** So many lines the text may take. */
  lines: number;
};

/** Phones shrink a text by themselves. */
export const Fitting = ({children}: FittingProps) => children;
