import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { emojiFlag } from '@/utils/emojiFlag';
import { lookUp } from '@/utils/lookUp';
import { Flag } from './Flag';

type Props = {
  /** An IP address. */
  address: string;
  /** Used until the country of the address has been looked up. */
  countryCode?: string;
  testID?: string;
};

/** The flag of an IP address's country. */
export const CountryFlag = observer(function CountryFlag({ address, countryCode = '', testID }: Props) {
  const { ipAddressDictionary } = useStores().ipCountriesStore;
  const code = lookUp(ipAddressDictionary, address) ?? countryCode.toUpperCase();
  return address && code ? <Flag testID={testID}>{emojiFlag(code)}</Flag> : null;
});
