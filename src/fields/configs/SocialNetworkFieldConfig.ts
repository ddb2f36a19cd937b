/*
 * Works with a value that keeps one user name per social network. getNetworks finds the networks
 * that are filled in, and the texts, profile links and group keys are built from that list.
 * Conditions come in two forms: network numbers, which are translated through getNumbered, or a
 * text to look for in the user names.
 */
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { filterMap, isArray } from '@/utils/lists';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { mergeParts } from '../mergeValues';
import { asList, joinTexts, lineOf, plainText, singleValue, textMember } from '../readValue';
import { getProfileUrl, socialNetworks, socialNetworksConfigs, type SocialNetwork } from '../socialNetworks';
import { matchesText } from '../textComparisons';

export type SocialNetworkValue = Record<`${SocialNetwork}_username` | 'sys_root', string>;

/**
 * Accepts an undefined network and answers '', so callers can pass the result of getNumbered
 * without checking it.
 */
function getUserName(value: unknown, network: SocialNetwork | undefined): string {
  return network ? textMember(value, socialNetworksConfigs[network].fieldValueKey) : '';
}

/**
 * The result follows the order of socialNetworks, not that of the value's members, so equal sets
 * of networks give equal lists.
 */
function getNetworks(value: unknown): SocialNetwork[] {
  return socialNetworks.filter((network) => getUserName(value, network));
}

/** The user names as one line. */
function getLine(value: unknown): string {
  return lineOf(value, (names) =>
    getNetworks(names)
      .map((network) => getUserName(names, network))
      .join(', '),
  );
}

function getText(_field: unknown, fallback: string, value: unknown): string {
  return getLine(value) || fallback;
}

/** Conditions refer to networks by their number, starting at 1. */
const getNumbered = (number: unknown): SocialNetwork | undefined => socialNetworks[Number(number) - 1];

/**
 * Number 1 is the entry at index 0; a number outside the list gives ''.
 */
function getNetworkName(number: unknown): string {
  const network = getNumbered(number);
  return network ? socialNetworksConfigs[network].label : '';
}

function getProfileUrls(value: unknown): string {
  return getNetworks(value)
    .map((network) => getProfileUrl(network, getUserName(value, network)))
    .join(', ');
}

export const SocialNetworkFieldConfig: FieldConfig = {
  name: FieldType.socialnetworkfield,
  label: 'field-types.social-network.label',
  icon: 'social-network',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: false,
  width: 120,
  getIconColor: iconColor('socialnetworkfield'),
  getValue: getText,
  sortValue: (_field, value) => getLine(value),
  // The key consists of network names without the user names, so records using the same networks
  // share a group whoever the users are.
  groupValue: (value) => getNetworks(singleValue(value)).join(''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const line = getLine(value);
    const isAboutEmpty = comparison === Comparisons.is_empty || comparison === Comparisons.is_not_empty;
    // A value without user names fails every comparison except the two about emptiness, negative
    // ones included.
    if (!line && !isAboutEmpty) return false;
    return matchesText(comparison, {
      isEmpty: !line,
      // The wanted values are network numbers, and one filled-in network among them is enough.
      is: () =>
        asList(wanted).some((number) => {
          const userName = getUserName(singleValue(value), getNumbered(number));
          // The test for '' is needed because includes('') is true for any line, which would make
          // a network without a user name match.
          return userName !== '' && line.includes(userName);
        }),
      contains: () => includeEquivalent(line, wanted),
    });
  },
  findValue: getText,
  // A text is part of a user name.
  spotlightValue: (_field, conditionValue) =>
    isArray(conditionValue)
      ? filterMap(conditionValue, getNetworkName).join(', ')
      : plainText(conditionValue),
  // Titles hold profile links, not bare user names.
  recordTitle: (_field, value) => joinTexts(value, getProfileUrls),
  mergeValue: mergeParts,
  recordTemplate: (): SocialNetworkValue => ({
    facebook_username: '',
    twitter_username: '',
    instagram_username: '',
    linkedin_username: '',
    sys_root: '',
  }),
  // Collects the names of the members that have text, not their contents, so two different users
  // of one network get the same title. Any filled member counts, including `sys_root`; with none
  // filled the title is ''.
  collapsedTitle: (_field, value) => {
    const networks = singleValue(value);
    if (typeof networks !== 'object' || networks === null) return undefined;
    return Object.entries(networks)
      .filter(([, text]) => plainText(text))
      .map(([name]) => name)
      .join(',');
  },
};
