import { getClient, PollingMode, type IConfigCatClient } from 'configcat-js';
import type { FlagSource } from './flags.types';
import { localFlags } from './localFlags';
import { settings } from './settings';

function configCatFlags(sdkKey: string): FlagSource {
  const client: IConfigCatClient = getClient(sdkKey, PollingMode.AutoPoll);
  return {
    getValue: (key, defaultValue) => client.getValueAsync(key, defaultValue),
    onChange(listener) {
      client.on('configChanged', listener);
      return () => client.off('configChanged', listener);
    },
  };
}

export const flags: FlagSource = settings.CONFIG_CAT_SDK_KEY
  ? configCatFlags(settings.CONFIG_CAT_SDK_KEY)
  : localFlags(() => settings.featureFlags);
