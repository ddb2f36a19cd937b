import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AccountService } from '@/api/AccountService';
import { AccountEntries } from '@/api/api';
import { sendOnce } from '@/api/sendOnce';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { SquareBox } from '@/ui/lists/SquareBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { handleOneAccount } from '../entry/accountEntry';
import { AuthPage } from '../forms/AuthPage';
import { HeaderButton } from '../forms/HeaderButton';
import { PageTitle } from '../forms/PageTitle';
import { type AreaOfInterest, RegistrationService } from '../services/RegistrationService';

const MOST_INTERESTS = 3;

function createAccountOnce(name: string, areasOfInterest: string[]): Promise<{ slug: string }> {
  return sendOnce(
    'new workspace',
    {
      getBefore: async () => new Set((await AccountService.getAccounts()).map(({ slug }) => slug)),
      send: () => RegistrationService.createAccount({ areas_of_interest: areasOfInterest, name }),
      findDone: async (sent, slugs, alerts) =>
        (await AccountService.getAccounts(alerts)).find(
          (account) => !slugs.has(account.slug) && account.name === sent.name,
        ),
      isOnly: true,
    },
    { name },
  );
}

/** Asks what the workspace is for, and creates it. */
export function PrimaryInterests() {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const tellFailure = useTellFailure();
  const navigation = useStackNavigation();
  const { account } = useParams('SUPrimaryInterests');
  const [areas, setAreas] = useState<AreaOfInterest[]>([]);
  const [selected, setSelected] = useState<string[]>([]);
  /** The pending or finished request: a second press must not create another workspace. */
  const created = useRef<Promise<{ slug: string }>>(undefined);

  useEffect(() => {
    RegistrationService.getInterests().then(
      ({ items }) => setAreas(items ?? []),
      () => {}, // Reported by the client; the workspace can be created without them.
    );
  }, []);

  const createWorkspace = (areasOfInterest: string[]) =>
    withBusy(async () => {
      try {
        created.current ??= createAccountOnce(account.accountName ?? '', areasOfInterest);
        const { slug } = await created.current.catch((error) => {
          created.current = undefined;
          throw error;
        });
        await keyValueStore.setItem(AccountEntries.account, slug);
        await handleOneAccount();
      } catch (error) {
        void ErrorReportingService.captureException(error);
        tellFailure(error);
      }
    });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton
          title={t('sign-up.primary-interests.skip')}
          color={colors.main.primary}
          onPress={() => void createWorkspace([])}
        />
      ),
    });
  });

  const change = (isSelected: boolean, id: string) =>
    setSelected((ids) => {
      if (!isSelected) return ids.filter((other) => other !== id);
      return ids.length < MOST_INTERESTS ? [...ids, id] : ids;
    });

  return (
    <AuthPage bar={<AppButton title={t('common.continue')} onPress={() => void createWorkspace(selected)} />}>
      <PageTitle title={t('sign-up.primary-interests.title')}>
        {t('sign-up.primary-interests.description')}
      </PageTitle>
      {areas.map((item) => (
        <InterestsCell
          key={item.id}
          item={item}
          selected={selected.includes(item.id)}
          onValueChanged={change}
        />
      ))}
    </AuthPage>
  );
}

interface InterestsCellProps {
  item: AreaOfInterest;
  selected: boolean;
  onValueChanged: (isSelected: boolean, id: string) => void;
}

function InterestsCell({ item, selected, onValueChanged }: InterestsCellProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={() => onValueChanged(!selected, item.id)}
      style={styles.row}
    >
      <MediumFont style={styles.name}>{item.name}</MediumFont>
      <SquareBox selected={selected} color={colors.main.primary} />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.bottomBarDivider,
  },
  name: { flex: 1, color: colors.texts.inputText },
}));
