/*
 * Demonstrates the sheet header, the loaders and the different kinds of sheet. Buttons are
 * generated from a list of names, and pressing one stores its name as the open sheet; each sheet
 * below compares that value with its own name. Since there is one value, opening one sheet
 * excludes the others. Four of the sheets show the same content, whose text field is backed by
 * state in this component.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { Modal } from '@/platform/Modal';
import { AddPlusButton } from '../buttons/AddPlusButton';
import { Loader } from '../feedback/Loader';
import { SimpleLoader } from '../feedback/SimpleLoader';
import { TextInput } from '../inputs/TextInput';
import { CustomModal } from '../sheets/CustomModal';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { OnboardingModal } from '../sheets/OnboardingModal';
import { SheetFrame } from '../sheets/SheetFrame';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

/**
 * Each name serves as button title, React key and value of the open state. A new name gets its
 * button by itself, but also needs a matching sheet in the markup below. The const assertion keeps
 * the literal names for the type.
 */
const sheets = [
  'ModalWrapper',
  'FormSheetModal',
  'SheetFrame',
  'CustomModal',
  'OnboardingModal',
  'Loader',
] as const;
/**
 * Derived from the list, so a misspelt name in setOpen or in a comparison fails type checking.
 */
type Sheet = (typeof sheets)[number];

export function SheetSection() {
  const { colors } = useTheme().currentTheme;
  const [open, setOpen] = useState<Sheet>();
  // Lives here and not in a sheet, so a name typed in one sheet is still there after closing and
  // appears in the next one opened.
  const [name, setName] = useState('');
  // Undefined matches none of the names, which hides whichever sheet is open.
  const close = () => setOpen(undefined);
  // One element reused by ModalWrapper, FormSheetModal, SheetFrame and CustomModal. Its cancel and
  // close callbacks both clear the open state, so it needs no knowledge of the sheet around it.
  const content = (
    <>
      <ModalHeader title="Rename report" rightComponent="save" hasTopBar onCancel={close} onClose={close} />
      <View style={{ padding: 16, gap: 16 }}>
        <TextInput placeholder="Name" value={name} onChangeText={setName} maxLength={50} />
        <MediumFont>Everybody who sees this report sees the new name.</MediumFont>
      </View>
    </>
  );
  // ModalWrapper, FormSheetModal and the modal around CustomModal stay in the tree and get a
  // visibility flag, while SheetFrame, OnboardingModal and Loader are mounted just while their
  // name is open. Pressing "CustomModal", for example, turns both the modal's visible flag and the
  // sheet's visibilityTrigger true in the same render. SimpleLoader gets a box with a fixed height
  // of 240 and a text in it, to show that it leaves what is beneath visible.
  return (
    <Section title="Sheets">
      <Example name="ModalHeader">
        <ModalHeader title="Select field" onCancel={close} onClose={close} />
        <ModalHeader
          title="Filter"
          leftComponent="clear"
          rightComponent="done"
          isActiveRightComponent={false}
        />
        <ModalHeader
          title="A title that is far too long for its row"
          leftComponent="back"
          rightComponent="next"
        />
        <ModalHeader title="Members" leftComponent="title" />
      </Example>
      <Example name="Press to open" isRow>
        {sheets.map((sheet) => (
          <AddPlusButton
            key={sheet}
            title={sheet}
            primaryColor={colors.main.primary}
            handlePress={() => setOpen(sheet)}
          />
        ))}
      </Example>
      <Example name="SimpleLoader">
        <View style={{ height: 240 }}>
          <MediumFont>What lies below stays visible.</MediumFont>
          <SimpleLoader />
        </View>
      </Example>
      <ModalWrapper isVisible={open === 'ModalWrapper'} onClose={close} isDefaultPaddings={false}>
        {content}
      </ModalWrapper>
      <FormSheetModal isVisible={open === 'FormSheetModal'} onClose={close}>
        {content}
      </FormSheetModal>
      {open === 'SheetFrame' ? (
        <Modal transparent visible onRequestClose={close}>
          <SheetFrame onClose={close}>{content}</SheetFrame>
        </Modal>
      ) : null}
      <Modal transparent visible={open === 'CustomModal'} onRequestClose={close}>
        <CustomModal visibilityTrigger={open === 'CustomModal'}>{content}</CustomModal>
      </Modal>
      {open === 'OnboardingModal' ? (
        <OnboardingModal
          modalType={OnboardingModalTypes.Notifications}
          title="Stay up to date"
          subtitle="Here you see what happened in the solutions that you work in."
          learnMoreLink="helpNotifications"
        />
      ) : null}
      {open === 'Loader' ? <Loader /> : null}
    </Section>
  );
}
