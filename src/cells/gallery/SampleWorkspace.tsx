/*
 * Wraps its children in the sample stores and in a solution context that points at the sample
 * application.
 */
import { type ReactNode, useState } from 'react';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import { StoresProvider } from '@/stores/storesContext';
import { applicationId, makeSampleStores } from './sampleStores';

const context = { ...defaultContext, applicationId };

/** The stores that the samples refer to. */
export function SampleWorkspace({ children }: { children: ReactNode }) {
  // Passing the function itself makes React call it only on the first render, so the stores
  // survive later renders.
  const [sampleStores] = useState(makeSampleStores);
  return (
    <StoresProvider value={sampleStores}>
      <SolutionIdContext.Provider value={context}>{children}</SolutionIdContext.Provider>
    </StoresProvider>
  );
}
