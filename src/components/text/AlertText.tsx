import {QVText, type QVTextProps} from './QVText';
import {useAnnounced} from './useAnnounced';

/** A text about a failure, which is spoken as soon as it appears: phones know nothing of the role. */
export function AlertText(props: QVTextProps & {children: string}) {
  useAnnounced(props.children.replace(/<[^>]+>/g, ''));
  return <QVText role="alert" {...props} />;
}
