export { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
