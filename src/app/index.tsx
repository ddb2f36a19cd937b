// The import order matters: the gesture library hooks into modules that load after it, and the stores, which are
// created when the root component loads, need random ids.
import '@/platform/GestureRoot';
import '@/platform/randomUUID';
import { registerRootComponent } from 'expo';
import { finishSignInPage } from '@/platform/signInReturn';
import { App } from './App';

if (!finishSignInPage()) registerRootComponent(App);
