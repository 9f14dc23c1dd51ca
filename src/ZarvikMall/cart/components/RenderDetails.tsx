import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { Separator } from '../../components';
import { MallIconSet } from '../../components/icons';
import { nameOf, ProductRow, ShopLine } from '../../components/ProductRow';
import { SelectableRow, type Swipes, Tick } from '../../components/SelectableRow';
import { ReplaceHtmlEntities } from '../../model/format';
import { MALL_COLOR } from '../../theme';
import type { CartControls } from '../hooks/useCart';
import {
  flipLine,
  flipShop,
  hindranceOf,
  holdLine,
  idOf,
  isAvailable,
  isSelected,
  type MallCartGroup,
  type MallCartLine,
  stepsOf,
} from '../model/cart';

interface Shared {
  controls: CartControls;
  swipes: Swipes;
}

/** One shop of the cart with its lines. */
export function RenderDetails({ group, ...shared }: Shared & { group: MallCartGroup }) {
  return (
    <View>
      <Separator size={8} />
      <Store group={group} controls={shared.controls} />
      {group.data.map((line) => (
        <Item key={idOf(line)} line={line} {...shared} />
      ))}
    </View>
  );
}

function Store({ group, controls: { cart, change } }: Pick<Shared, 'controls'> & { group: MallCartGroup }) {
  const navigation = useAppNavigation();
  const { shop, data: lines } = group;
  return (
    <View style={styles.store}>
      <Tick
        label={ReplaceHtmlEntities(shop.shopname)}
        checked={lines.every((line) => isSelected(cart, line))}
        disabled={!cart.willDelete && !lines.every(isAvailable)}
        onChange={() => change((before) => flipShop(before, group))}
      />
      <Pressable
        role="link"
        onPress={() => navigation.navigate('ZarvikMallStore', { id: shop.id })}
        style={styles.fill}
      >
        <ShopLine shop={shop} />
      </Pressable>
    </View>
  );
}

function Item({ line, controls, swipes }: Shared & { line: MallCartLine }) {
  const { cart, change, setQuantity, deleteLine } = controls;
  const { product, quantity } = line;
  const { canLower, canRaise } = stepsOf(line);
  const name = nameOf(product);
  const hindrance = hindranceOf(line);
  const stepTo = (next: number) => () => setQuantity(line, next);
  return (
    <SelectableRow
      id={idOf(line)}
      swipes={swipes}
      tick={{
        label: name,
        checked: isSelected(cart, line),
        disabled: !cart.willDelete && !isAvailable(line),
        onChange: () => change((before) => flipLine(before, line)),
      }}
      remove={!cart.willDelete && { onPress: () => deleteLine(line) }}
      onLongPress={() => {
        swipes.close();
        change((before) => holdLine(before, line));
      }}
    >
      <ProductRow product={product} picture={product.images?.[0]?.filename}>
        <View style={styles.stepper}>
          <Text style={styles.qty}>Qty</Text>
          <Step glyph="minus" label={`One less: ${name}`} enabled={canLower} onPress={stepTo(quantity - 1)} />
          <Text style={styles.quantity}>{quantity}</Text>
          <Step glyph="plus" label={`One more: ${name}`} enabled={canRaise} onPress={stepTo(quantity + 1)} />
        </View>
        {hindrance && <Text style={styles.hindrance}>{hindrance}</Text>}
      </ProductRow>
    </SelectableRow>
  );
}

interface StepProps {
  glyph: 'minus' | 'plus';
  label: string;
  enabled: boolean;
  onPress: () => void;
}

function Step({ glyph, label, enabled, onPress }: StepProps) {
  const color = enabled ? MALL_COLOR.ORANGE : MALL_COLOR.MEDIUM;
  return (
    <Pressable role="button" accessibilityLabel={label} disabled={!enabled} onPress={onPress} style={styles.step}>
      <View style={[styles.stepFace, { borderColor: color }]}>
        <MallIconSet.FeIcon name={glyph} size={15} color={color} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  store: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: MALL_COLOR.LIGHT },
  stepper: { flexDirection: 'row', alignItems: 'center', marginVertical: -4 },
  qty: { fontSize: 12, color: MALL_COLOR.DARK },
  quantity: { minWidth: 24, textAlign: 'center' },
  step: { padding: 9 },
  stepFace: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 5 },
  hindrance: { fontSize: 12, color: MALL_COLOR.PROMOTION },
});
