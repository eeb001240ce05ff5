import {Button} from '#/components/touch/Button';
import type {PostKeeper} from './postKeeper';
import {testSelvarPost} from './testSelvarPost';
import {utils} from '#/utils';

/** Fills the post with sample blocks, in builds for developers. */
export const SampleButton = ({disabled, keeper}: {disabled: boolean; keeper: PostKeeper}) => (
  <Button
    text="Заполнить тестовыми данными"
    disabled={disabled}
    onPress={() => void keeper.change(utils.applyPostRules(testSelvarPost))}
    style={{width: 'auto', marginHorizontal: 16, marginBottom: 16}}
  />
);
