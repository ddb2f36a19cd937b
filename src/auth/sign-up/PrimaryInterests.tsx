import { useEffect, useLayoutEffect, useState } from 'react';
import { AccountEntries, quietly } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from '@/stores/getStores';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { SquareBox } from '@/ui/lists/SquareBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { handleOneAccount } from '../entry/accountEntry';
import { AuthPage } from '../forms/AuthPage';
import { HeaderButton } from '../forms/HeaderButton';
import { PageTitle } from '../forms/PageTitle';
import { type AreaOfInterest, RegistrationService } from '../services/RegistrationService';
import { createWorkspaceOnce } from './createWorkspaceOnce';

const MOST_INTERESTS = 3;

/** Asks what the workspace is for, and creates it. */
export function PrimaryInterests() {
  const { t } = useTranslation();
  const { accents } = useTheme().currentTheme;
  const tellFailure = useTellFailure();
  const navigation = useStackNavigation();
  const { account, names } = useParams('SUPrimaryInterests');
  const [areas, setAreas] = useState<AreaOfInterest[]>([]);
  const [selected, setSelected] = useState<string[]>([]);
  const [hasWorkspace] = useState(() => getStores().accountStore.accountList.length > 0);

  useEffect(() => {
    RegistrationService.getInterests().then(
      ({ items }) => setAreas(items ?? []),
      () => {}, // Reported by the client; the workspace can be created without them.
    );
  }, []);

  const enterNewWorkspace = useOneAtATime((areasOfInterest: string[]) =>
    withBusy(async () => {
      try {
        const name = account.accountName ?? '';
        const { slug } = await createWorkspaceOnce(name, areasOfInterest, hasWorkspace);
        await keyValueStore.setItem(AccountEntries.account, slug);
        if (names) await UserProfileService.patch(names, quietly);
        await handleOneAccount();
      } catch (error) {
        void ErrorReportingService.captureException(error);
        tellFailure(error);
      }
    }),
  );

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton
          title={t('sign-up.primary-interests.skip')}
          color={accents.link}
          onPress={() => void enterNewWorkspace([])}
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
    <AuthPage
      bar={<AppButton title={t('common.continue')} onPress={() => void enterNewWorkspace(selected)} />}
    >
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
