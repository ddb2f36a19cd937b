import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { Device, type DeviceOptions } from './Device.ts';
import { installEngine } from './engine.ts';
import { installExpoModules } from './expoModules.ts';
import { Keyboard } from './Keyboard.ts';
import { installNativeModules } from './nativeModules.ts';
import { Views } from './views.ts';
import { installWorklets } from './worklets.ts';

interface AppRegistry {
  runApplication: (name: string, options: object) => void;
}

/** Opens all doors that a bundle finds on a device, and runs it. */
export function startApp(bundle: string, options: DeviceOptions) {
  const device = new Device(options);
  installEngine(device);
  const views = new Views(device);
  const keyboard = new Keyboard(device, views);
  const modules = installNativeModules(device, views);
  installWorklets(device, views, modules);
  installExpoModules(device);
  device.run(() =>
    vm.runInContext(readFileSync(bundle, 'utf8'), device.engine, { filename: `${options.os}.js` }),
  );
  device.run(() => {
    const { runApplication } = device.app.RN$AppRegistry as AppRegistry;
    runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  });
  return { device, views, keyboard };
}
