import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { StatusView } from '@/common/kit/StatusView';
import { MallImages } from '../images';

interface NothingFoundProps {
  picture?: ImageSourcePropType;
  title?: string;
  message?: string;
}

export function NothingFound({
  picture = MallImages.emptysearch,
  title = 'No Results Found',
  message = 'Try to search something similar.',
}: NothingFoundProps) {
  return <StatusView picture={picture} title={title} message={message} style={styles.view} />;
}

const styles = StyleSheet.create({
  // High on the page, where a keyboard doesn't cover it.
  view: { flexGrow: 0, paddingTop: 40 },
});
