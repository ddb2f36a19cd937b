import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { useOpenProfile } from '../members/useOpenProfile';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';

type Props = {
  type: 'firstCreated' | 'lastUpdated';
  firstName?: string;
  lastName?: string;
  date?: string;
  /** The member's id; the names of a template's members are unknown. */
  id: string;
};

const useStyles = makeStyles(({ colors }) => ({
  box: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  text: { fontWeight: '400', color: colors.texts.labelGray },
  name: { fontWeight: '700', textDecorationLine: 'underline', color: colors.texts.inputText },
}));

/** The member who created or last updated a record, and when. */
export const CreatedUpdatedStatus = observer(function CreatedUpdatedStatus(props: Props) {
  const { type, firstName = '', lastName = '', date, id } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { userPreferencesStore } = useStores();
  const openProfile = useOpenProfile();
  const isCreation = type === 'firstCreated';
  const name = `${firstName} ${lastName}`.trim();

  return (
    <View style={styles.box}>
      <SmallFont style={styles.text}>
        {name ? (
          <>
            {t(isCreation ? 'update-status.create-by' : 'update-status.last-updated-by')}{' '}
            <SmallFont
              testID="profile-preview-link"
              role="link"
              onPress={() => openProfile(id)}
              style={styles.name}
            >
              {name}
            </SmallFont>
          </>
        ) : (
          t(isCreation ? 'update-status.created' : 'update-status.last-updated')
        )}{' '}
        {t('update-status.on-date')}{' '}
        {getDateFormat(date, 'standard', userPreferencesStore.selectedLocale, true, true)}
      </SmallFont>
    </View>
  );
});
