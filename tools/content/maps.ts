/** The houses' tile maps by path. The high-resolution map that one channel loads is the same file. */
export async function buildMaps(): Promise<Record<string, string>> {
  const [{ houses }, { tiledMap }] = await Promise.all([
    import('#content/homes/index'),
    import('#content/homes/map'),
  ]);
  return Object.fromEntries(
    houses.flatMap((house) => {
      const map = JSON.stringify(tiledMap(house));
      return ['', '_high'].map((tail) => [`game/home/house${house.id}${tail}.json`, map]);
    }),
  );
}
