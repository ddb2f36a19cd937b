import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ContextType, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { defaultContext, SolutionIdContext, type SolutionIdContextValue } from '../SolutionIdContext';

interface Place {
  /** The solution, application and report that the hook works on. */
  context?: Partial<SolutionIdContextValue>;
  /** The parameters of the screen that it runs on. */
  params?: object;
  navigation?: object;
}

/** For tests: what a hook returns to a component that renders once. */
export function runHook<Result>(
  hook: () => Result,
  { context, params = {}, navigation }: Place = {},
): Result {
  const results: Result[] = [];
  function Probe(): ReactNode {
    results.push(hook());
    return null;
  }
  renderToStaticMarkup(
    <NavigationContext value={navigation as ContextType<typeof NavigationContext>}>
      <NavigationRouteContext value={{ key: 'screen', name: 'screen', params }}>
        <SolutionIdContext value={{ ...defaultContext, ...context }}>
          <Probe />
        </SolutionIdContext>
      </NavigationRouteContext>
    </NavigationContext>,
  );
  return results[0]!;
}
