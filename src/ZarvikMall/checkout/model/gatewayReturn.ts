/** What a page of the gateway says about the payment; nothing while it goes on. */
export function gatewayOutcome(url: string, returnUrl: string): 'placed' | 'failed' | undefined {
  // A phone's own `URL` doesn't know all the parts of an address.
  const [, page, query = ''] = url.match(/^([^?#]*)(?:\?([^#]*))?/)!;
  const status = query.split('&').find((pair) => pair.startsWith('status='));
  if (status === 'status=F') return 'failed';
  if (page !== returnUrl) return undefined;
  return status === 'status=C' ? 'failed' : 'placed';
}
