// The order matters: the gesture system hooks into what loads after it, and the stores ask for random ids
// while they are built, which happens as the root component loads.
import '@/platform/GestureRoot';
import '@/platform/randomUUID';
import { registerRootComponent } from 'expo';
import { finishSignInPage } from '@/platform/signInReturn';
import { App } from './App';

if (!finishSignInPage()) registerRootComponent(App);
