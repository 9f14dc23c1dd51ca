export { ICON_SET, VectorIcon } from '../parts/VectorIcon';
