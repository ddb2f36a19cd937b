import { observer } from 'mobx-react-lite';
import { useInitModule } from './useInitModule';

/** Loads what a dashboard's widget shows. */
export const SolutionHooksModuleContainer = observer(function SolutionHooksModuleContainer() {
  useInitModule();
  return null;
});
