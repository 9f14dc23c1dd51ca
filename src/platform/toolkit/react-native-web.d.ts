declare module 'react-native-web/dist/exports/ScrollView' {
  import type { ComponentType, Ref } from 'react';
  import type { ScrollViewProps } from 'react-native';

  const ScrollView: ComponentType<ScrollViewProps & { ref?: Ref<HTMLElement> }>;
  export default ScrollView;
}
