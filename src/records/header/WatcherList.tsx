import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { HeaderDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useWatchers } from './useWatchers';
import { WatcherItem } from './WatcherItem';

const useStyles = makeStyles(() => ({
  screen: { flex: 1 },
  content: { padding: 16, gap: 12, alignItems: 'flex-start' },
  text: { fontWeight: '400' },
}));

/** The screen that lists who has the record open. */
export const WatcherList = observer(function WatcherList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { recordId } = useParams('watchers');
  const { memberIds } = useWatchers(recordId);
  const count = memberIds.length;
  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('record-edit.watchers.title')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={navigation.goBack}
      />
      <HeaderDivider />
      <ScrollView contentContainerStyle={styles.content}>
        <MediumFont style={styles.text}>{t('record-edit.watchers.viewing', { count })}</MediumFont>
        <GrowingRows>
          {memberIds.map((watcher) => (
            <WatcherItem key={watcher} watcher={watcher} />
          ))}
        </GrowingRows>
      </ScrollView>
    </View>
  );
});
