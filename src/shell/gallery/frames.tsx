/*
 * Opens modal frames from a row of buttons and shows below them whether the store counts any modal
 * as active. One piece of state holds the label of the open frame; each frame compares it with its
 * own, and closing sets it to null. A separate flag serves the question asked from inside the
 * sheet, so that both can be open together. The amount typed in the dialog is held here too and
 * outlives its closing.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {ModalPull} from '#/components/frames/ModalPull';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {QVModal} from '#/components/frames/QVModal';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QVInput} from '#/components/input/QVInput';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Section} from './Section';

/**
 * The strings are both the buttons' labels and the values that open is compared with below, so one
 * renamed only here leaves its button opening nothing.
 */
const names = ['Question', 'Dialog', 'Close link', 'Sheet'] as const;

export function Frames() {
  const {getStyle} = useApp();
  const [open, setOpen] = useState<string | null>(null);
  // Kept apart from open: putting this question there would replace 'Sheet' and unmount the sheet
  // that it has to lie over.
  const [isAsking, setAsking] = useState(false);
  const [amount, setAmount] = useState('1234.5');
  // Read from the store and not worked out from open, so the text shows the app's own record of
  // modals.
  const isActive = useAppSelector(({modals}) => modals.any_modal_active);
  const close = () => setOpen(null);
  const text = <QVText style={getStyle(styles.text)}>{'Prices come from <b>60 exchanges</b>.'}</QVText>;
  return (
    <Section title="Frames">
      {names.map(name => (
        <Button key={name} text={name} animate={false} onPress={() => setOpen(name)} />
      ))}
      <QVText style={getStyle(styles.text)}>{isActive ? 'A frame is open' : 'No frame is open'}</QVText>
      <QuestionModal
        visible={open === 'Question'}
        text="Block this author?"
        hideModal={close}
        onOKpress={close}
      />
      <SimpleModal visible={open === 'Dialog'} hideModal={close} onOKpress={close} rightButtonText="SAVE">
        {text}
        <QVInput
          masked
          tooltip="Amount"
          value={amount}
          onInput={({data}) => setAmount(data)}
          style={getStyle(styles.field)}
        />
      </SimpleModal>
      <QVModal visible={open === 'Close link'} hideModal={close} onBackdropPress={close}>
        {text}
      </QVModal>
      {open === 'Sheet' ? (
        <BottomSheet hideModal={close}>
          <View style={getStyle(styles.sheet)}>
            <ModalPull text="Sort by" onBack={close} />
            {text}
            <Button text="Ask first" animate={false} onPress={() => setAsking(true)} />
            <Button text="Done" noBackground onPress={close} />
          </View>
        </BottomSheet>
      ) : null}
      <QuestionModal
        visible={isAsking}
        text="Over the sheet?"
        hideModal={() => setAsking(false)}
        onOKpress={() => setAsking(false)}
      />
    </Section>
  );
}

const styles = styleTable({
  field: {minHeight: 56, marginBottom: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white', marginBottom: 16},
  sheet: {
    alignItems: 'center',
    paddingBottom: 32,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'defaultBackground',
  },
});
