import { useRef } from 'react';
import { FlatList, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isTablet } from '@/platform/device';
import { useSearch } from '@/utils/useSearch';
import { ThinDivider } from '../dividers';
import { ModalHeader } from '../ModalHeader';
import { ModalWrapper } from '../ModalWrapper';
import { RoundBox } from '../RoundBox';
import { SearchInput } from '../SearchInput';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Touchable } from '../Touchable';

interface Entry {
  name: string;
}

interface Props {
  isVisible: boolean;
  onClose: () => void;
  selectedValue: string;
  onSelectedValue: (name: string) => void;
  title?: string;
  dataList?: readonly Entry[];
}

const ROW_HEIGHT = 48;
const TABLET_HEIGHT = 560;
const noEntries: Entry[] = [];

/** The entries to choose from, with a search. */
export function SelectedFormControlModal(props: Props) {
  const { isVisible, onClose, selectedValue, onSelectedValue, title = '', dataList = noEntries } = props;
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const list = useRef<FlatList<Entry>>(null);
  const [found, query, setQuery] = useSearch(dataList as Entry[], '', 'name');

  const close = () => {
    setQuery('');
    onClose();
  };

  return (
    <ModalWrapper
      testId="selected-form-modal"
      isVisible={isVisible}
      onClose={close}
      isDefaultPaddings={false}
      isSafeTopInset
      isAvoidKeyboard
      height={isTablet ? TABLET_HEIGHT : undefined}
    >
      <ModalHeader
        title={title}
        leftComponent="cancel"
        rightComponent="none"
        onCancel={close}
        headerColor={colors.texts.link}
      />
      <View style={styles.search}>
        <SearchInput
          value={query}
          onInputChange={setQuery}
          placeholder={t('common.search')}
          isInputTransparent={!isLightTheme}
        />
      </View>
      <ThinDivider />
      <FlatList
        ref={list}
        data={found}
        keyExtractor={({ name }, index) => `${name}-${index}`}
        keyboardShouldPersistTaps="handled"
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialScrollIndex={Math.max(
          found.findIndex(({ name }) => name === selectedValue),
          0,
        )}
        style={styles.list}
        renderItem={({ item: { name } }) => (
          <Touchable
            testID={`${name}-selected-item`}
            accessibilityState={{ selected: name === selectedValue }}
            onPress={() => {
              onSelectedValue(name);
              close();
            }}
            style={styles.row}
          >
            <MediumFont numberOfLines={1} style={styles.name}>
              {name}
            </MediumFont>
            <RoundBox selected={name === selectedValue} color={colors.texts.link} />
          </Touchable>
        )}
      />
    </ModalWrapper>
  );
}

const useStyles = makeStyles(() => ({
  search: { padding: 16 },
  list: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: ROW_HEIGHT, paddingHorizontal: 16 },
  name: { flex: 1 },
}));
