/*
 * Lets a test call a hook without an app: a small component calls it inside the navigation, route
 * and solution contexts, and its return value is handed back.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ContextType, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { defaultContext, SolutionIdContext, type SolutionIdContextValue } from '../SolutionIdContext';

interface Place {
  /** The current solution, application and report. */
  context?: Partial<SolutionIdContextValue>;
  /** The route parameters. */
  params?: object;
  navigation?: object;
}

/** Renders a component with the hook once and returns the hook's result. */
export function runHook<Result>(
  hook: () => Result,
  { context, params = {}, navigation }: Place = {},
): Result {
  const results: Result[] = [];
  function Probe(): ReactNode {
    results.push(hook());
    return null;
  }
  // Rendering to a string is synchronous, so `results` is filled when this returns. Effects do not
  // run on this path, so a hook that sets its value in an effect shows its initial one.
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
