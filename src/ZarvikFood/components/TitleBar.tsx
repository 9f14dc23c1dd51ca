import { StyleSheet } from 'react-native';
import { SectionDivider } from './dividers';
import { FoodScreenHeader } from './FoodScreenHeader';

/** The way back and a page's name, over a grey band. */
export function TitleBar({ title }: { title: string }) {
  return (
    <>
      <FoodScreenHeader hasBack title={title} titleStyle={styles.title} containerStyle={styles.bar} />
      <SectionDivider />
    </>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 17 }, bar: { borderBottomWidth: 0 } });
