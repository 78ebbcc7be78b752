/*
 * Ties the "HOME" tab to HomeScreen; the behaviour comes from TabHandler.
 */
using Numora.Footer;

namespace Numora.Home;

internal sealed class HomeFeatureHandler() : TabHandler<HomeScreen>("HOME");
