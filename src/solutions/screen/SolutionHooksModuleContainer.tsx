import { observer } from 'mobx-react-lite';
import { useInitModule } from './useInitModule';

/** Loads the data of a dashboard widget. */
export const SolutionHooksModuleContainer = observer(function SolutionHooksModuleContainer() {
  useInitModule();
  return null;
});
