/** The outside service that tells visitors their public address. It answers with a script. */
export const ipLookUp = (): Response =>
  new Response('var returnCitySN = {"cip": "203.0.113.7", "cid": "RU", "cname": "RUSSIA"};', {
    headers: { "Content-Type": "text/javascript" },
  });
