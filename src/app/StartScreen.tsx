import { Root } from '@/auth/start/Root';
import { whenIdle } from '@/utils/whenIdle';
import { preloadHome } from './laterScreens';

/** Loads the home screens while the platform still renews the session. */
const onSession = () => whenIdle(preloadHome);

export function StartScreen() {
  return <Root onSession={onSession} />;
}
