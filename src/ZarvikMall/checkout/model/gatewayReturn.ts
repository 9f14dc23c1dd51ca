/** How the payment has ended, according to the page that the gateway shows. Nothing while it goes on. */
export function gatewayOutcome(url: string, returnUrl: string): 'placed' | 'failed' | undefined {
  // On phones, `URL` doesn't know all parts of an address.
  const [, page, query = ''] = url.match(/^([^?#]*)(?:\?([^#]*))?/)!;
  const status = query.split('&').find((pair) => pair.startsWith('status='));
  if (status === 'status=F') return 'failed';
  if (page !== returnUrl) return undefined;
  return status === 'status=C' ? 'failed' : 'placed';
}
