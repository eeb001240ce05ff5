import {useRef, useState} from 'react';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QVInput} from '#/components/input/QVInput';
import {dialogTexts} from '#/components/portfolio/dialogTexts';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';

type Props = {
  /** A portfolio gets another name; otherwise a new one gets its first. */
  isNameEdit: boolean;
  /** What the field starts from. */
  name: string;
  /** Its owner closes the dialog. */
  onCreate: (name: string) => void;
  hideModal: () => void;
};

/** Asks for the name of a portfolio. */
export function FolioCreateModal({isNameEdit, name, onCreate, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  const [typed, setTyped] = useState(name);
  const isSubmitted = useRef(false);
  const submit = () => {
    if (!typed || isSubmitted.current) return;
    isSubmitted.current = true;
    onCreate(typed);
  };
  return (
    <SimpleModal onOKpress={submit} hideModal={hideModal} style={{minHeight: 196}}>
      <QVText role="heading" style={getStyle(dialogTexts.title)}>
        {lang(isNameEdit ? 'portfolio.editName' : 'portfolio.new')}
      </QVText>
      <QVInput
        autoFocus
        keyboardType="default"
        tooltip={lang('folio.namePlaceholder')}
        value={typed}
        onInput={({data}) => setTyped(data)}
        style={{marginBottom: 24}}
      />
    </SimpleModal>
  );
}
